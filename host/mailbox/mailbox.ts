/*
 * Builds the sample mail once, while the module loads, and hands out single conversations by id.
 * Each entry goes through `conversation`, so a letter here spells out only what differs from the
 * defaults in `store`, such as `folderName`, `read` or `contentType`. Bodies are read from disk
 * during the same load, so one missing file makes the whole import fail. Message ids come from a
 * running counter, so a letter added in the middle shifts the ids of those stored after it. Keys
 * must agree within a letter: `previews` uses the `hid` given to `file`, such as 1.3 for hall.jpg.
 */
import { allotmentLetters } from "./allotments.ts";
import { festival, home, toDo, travel } from "./labels.ts";
import { type Conversation, conversation, file, readBody } from "./letter.ts";
import { newsletter } from "./newsletter.ts";
import {
  defne,
  elodie,
  greta,
  hanna,
  ines,
  jose,
  lukasz,
  maya,
  nora,
  oleg,
  olena,
  samir,
  tomas,
} from "./people.ts";
import { picture } from "./picture.ts";

/** Mail of one invented person, one conversation for everything that the page has to show well. */
export const mailbox: Conversation[] = [
  conversation("replies", "Harbour stage, 12 and 13 June", [
    {
      from: ines,
      to: [tomas, oleg, defne],
      cc: [nora],
      at: "2026-05-04T10:12",
      body: readBody("chain1"),
      labels: [festival],
      lastAction: "reply",
    },
    {
      from: tomas,
      to: [ines],
      cc: [oleg, defne, nora],
      at: "2026-05-04T12:40",
      body: readBody("chain2"),
    },
    {
      from: oleg,
      to: [tomas, ines],
      cc: [defne, nora],
      at: "2026-05-04T14:05",
      body: readBody("chain3"),
    },
    {
      from: defne,
      to: [oleg, ines, tomas],
      cc: [nora],
      at: "2026-05-05T09:21",
      body: readBody("chain4"),
    },
    {
      from: ines,
      to: [defne, tomas, oleg],
      cc: [nora],
      at: "2026-05-05T11:48",
      body: readBody("chain5"),
      labels: [festival, toDo],
      isImportant: true,
      read: false,
      quickReply: { isActive: false, placeholderText: "Reply to everybody" },
    },
  ]),
  conversation("newsletter", "Walks for the first warm weekend", [
    {
      from: { name: "Slow Weekends", email: "letter@slowweekends.example" },
      to: [nora],
      at: "2026-04-16T06:00",
      body: newsletter(10),
      read: false,
      folderName: "Newsletters",
    },
  ]),
  conversation("sale", "Everything that rolls is cheaper", [
    {
      from: { name: "Two Wheels", email: "shop@two-wheels.example" },
      to: [nora],
      at: "2026-04-10T07:30",
      body: readBody("sale"),
      folderName: "Newsletters",
    },
  ]),
  conversation("quoting", "The lake, 17 to 24 July", [
    { from: maya, to: [nora], at: "2026-05-05T09:58", body: readBody("quotingEnglish") },
    { from: hanna, to: [nora], at: "2026-05-05T10:31", body: readBody("quotingGerman") },
    { from: elodie, to: [nora], at: "2026-05-05T12:04", body: readBody("quotingFrench") },
    { from: jose, to: [nora], at: "2026-05-05T13:45", body: readBody("quotingSpanish") },
    { from: defne, to: [nora], at: "2026-05-05T14:20", body: readBody("quotingTurkish") },
    { from: olena, to: [nora], at: "2026-05-05T18:02", body: readBody("quotingUkrainian") },
    { from: lukasz, to: [nora], at: "2026-05-05T20:15", body: readBody("quotingPolish") },
    { from: oleg, to: [nora], at: "2026-05-06T08:40", body: readBody("quotingRussian") },
  ]),
  conversation("smartReplies", "Cinema tonight?", [
    {
      from: maya,
      to: [nora],
      at: "2026-11-24T15:31",
      body: readBody("smartReplies"),
      read: false,
      quickReply: {
        isActive: false,
        placeholderText: "Reply to Maya",
        dismissText: "No suggestions",
        data: {
          items: [
            { text: "Yes, please get them!", hash: "a41", position: 0 },
            { text: "Noodles first, then the film", hash: "b07", position: 1 },
            { text: "Sorry, not tonight", hash: "c93", position: 2 },
          ],
        },
      },
    },
  ]),
  conversation("photos", "Greetings from the hut", [
    {
      from: maya,
      to: [nora],
      at: "2026-08-15T20:02",
      body: readBody("photos"),
      labels: [travel],
      lastAction: "reply",
      attachments: [
        file("1.2", "lake.jpg", "2.4 MB", "image/jpeg"),
        file("1.3", "ridge.jpg", "3.1 MB", "image/jpeg"),
      ],
      attachmentsSize: "5.5 MB",
      inlineImages: { "lake@photos": picture("lake"), "mountains@photos": picture("mountains") },
      previews: { "1.2": picture("lake"), "1.3": picture("mountains") },
    },
    {
      from: nora,
      to: [maya],
      at: "2026-08-16T09:14",
      body: readBody("photosReply"),
      folderName: "Sent",
      inlineImages: { "lake@photos": picture("lake") },
    },
  ]),
  conversation("attachments", "Contract, plans and photos for the exhibition", [
    {
      from: defne,
      to: [nora],
      bcc: [ines],
      at: "2026-10-02T13:27",
      body: readBody("attachments"),
      attachments: [
        file("1.2", "Exhibition contract, signed by the gallery.pdf", "840 KB", "application/pdf"),
        file("1.3", "hall.jpg", "4.2 MB", "image/jpeg"),
        file("1.4", "list of works.xlsx", "61 KB", "application/vnd.ms-excel"),
        file("1.5", "Invitation.docx", "212 KB", "application/msword"),
        file("1.6", "town.png", "1.9 MB", "image/png"),
        file("1.7", "site visit.mp3", "38.6 MB", "audio/mpeg"),
        file("1.8", "lights.mp4", "112 MB", "video/mp4"),
        file("1.9", "fonts.zip", "3.3 MB", "application/zip"),
        file("1.10", "README", "2 KB", "text/plain"),
        file("1.11", "stage.blend1", "17 MB", "application/octet-stream"),
        { hid: "1.12", name: "Photos of the build-up", type: "folder", ext: "folder", kovra: true },
        { ...file("1.13", "harbour by night.jpg", "6 MB", "image/jpeg"), kovra: true },
      ],
      attachmentsSize: "187 MB",
      previews: { "1.3": picture("city"), "1.6": picture("city"), "1.13": picture("harbour") },
    },
    {
      from: nora,
      to: [defne],
      at: "2026-10-02T18:40",
      body: readBody("draft"),
      isDraft: true,
      folderName: "Drafts",
    },
  ]),
  conversation("foreign", "Confirmación de su reserva", [
    {
      from: { name: "Casa del Molino", email: "reservas@casadelmolino.example" },
      to: [nora],
      at: "2026-11-19T17:03",
      body: readBody("foreign"),
      translation: readBody("foreignTranslated"),
      labels: [travel],
      read: false,
      translator: { sourceLang: "Spanish", targetLang: "English", submitButtonText: "Translate" },
    },
  ]),
  conversation("receipt", "Your ticket for night train 417", [
    {
      from: { name: "Nightline", email: "tickets@nightline.example" },
      to: [nora],
      at: "2026-11-21T08:11",
      body: readBody("receipt"),
      labels: [travel],
      classifier: {
        title: "Is this a ticket?",
        subtitle: "Then we'll remind you before you leave.",
        yes: "Yes",
        no: "No",
      },
    },
  ]),
  conversation("waiting", "Kitchen window", [
    {
      from: nora,
      to: [{ name: "Paul Kessler", email: "office@kessler-homes.example" }],
      at: "2026-11-12T08:52",
      body: readBody("waiting"),
      folderName: "Sent",
      isWaitingForReply: true,
    },
  ]),
  conversation("rightToLeft", "دعوة إلى العشاء", [
    {
      from: samir,
      to: [nora],
      at: "2026-11-10T16:20",
      body: readBody("rightToLeft"),
      quickReply: { isActive: false, placeholderText: "Reply to سمير" },
    },
  ]),
  conversation("form", "How was your visit?", [
    {
      from: { name: "Dentists at the market", email: "praxis@dentist-am-markt.example" },
      to: [nora],
      at: "2026-10-20T10:00",
      body: readBody("form"),
    },
  ]),
  conversation("plainText", "[attic] backup finished, 2 files skipped", [
    {
      from: { name: "", email: "root@attic.lind.example" },
      to: [nora],
      at: "2026-11-10T03:15",
      body: readBody("plainText"),
      contentType: "text/plain",
      labels: [home],
    },
  ]),
  conversation("phishing", "Last warning: your parcel will be destroyed", [
    {
      from: { name: "Parcel Service", email: "no-reply@badhost.example" },
      to: [nora],
      at: "2026-11-23T02:44",
      body: readBody("phishing"),
      isPhishing: true,
      read: false,
    },
  ]),
  conversation("spam", "CONGRATULATION you win a cruise", [
    {
      from: { name: "Cruise Winner Team", email: "winner7@badhost.example" },
      to: [nora],
      at: "2026-11-22T23:09",
      body: readBody("spam"),
      isSpam: true,
      spamFlags: [79, 82, 83],
      folderName: "Spam",
      read: false,
    },
  ]),
  conversation("deleted", "Sofa", [
    {
      from: greta,
      to: [nora],
      at: "2026-09-11T19:33",
      body: readBody("deleted"),
      isDeleted: true,
      folderName: "Trash",
    },
  ]),
  conversation("long", "Allotment club", allotmentLetters(200)),
];

/**
 * Looks a conversation up by its exact, case-sensitive id, the first argument of `conversation`
 * above. The result is the shared object from `mailbox`, not a copy: a caller that changes a
 * message or reorders `messages` changes them for later callers in the same process too.
 */
export function findConversation(id: string): Conversation {
  // `find` stops at the first match, so ids have to stay unique; a second conversation with an id
  // already in use could not be reached from here. For "photos" it returns the entry whose
  // `messages[0]` is the reply of 16 August and whose `messages[1]` is the letter of 15 August
  // with two attachments, since `conversation` has sorted them newest first.
  const found = mailbox.find((each) => each.id === id);
  // An unknown id leaves `found` undefined. The check also narrows the type, so callers get a
  // `Conversation` and need no test of their own.
  if (!found) {
    // The message repeats the id as it was asked for, so a slip such as "smartreplies" for
    // "smartReplies" is visible in the error itself.
    throw new Error(`No conversation ${id}`);
  }
  return found;
}
