/*
 * Defines the people who write and receive the sample mail, each as one shared recipient object
 * with a picture or initials as avatar. Letters refer to these objects instead of copying them.
 * That matters in `allotmentLetters`, which removes the sender from the recipients by comparing
 * identity, and it means that a change to one object shows in each letter that uses it.
 */
import type { ThreadRecipient } from "../../mail/thread/types.ts";
import { picture } from "./picture.ts";

/**
 * `portrait` is a picture name without folder or extension; "ines" leads to
 * /mailbox/pictures/ines.svg.
 */
function portrayed(name: string, email: string, portrait: string): ThreadRecipient {
  return { name, email, avatar: { type: "image", image: picture(portrait) } };
}

/**
 * `color` is six hex digits without the leading "#", unlike the colours in labels.ts. The monogram
 * is given, not derived from the name.
 */
function lettered(name: string, email: string, monogram: string, color: string): ThreadRecipient {
  return { name, email, avatar: { type: "monogram", monogram, color } };
}

/** The mailbox belongs to her. */
export const nora = lettered("Nora Lind", "nora.lind@mailbox.example", "NL", "5b6f92");

export const ines = portrayed("Inês Carvalho", "ines@harbourfestival.example", "ines");
export const tomas = portrayed("Tomáš Dvořák", "tomas.dvorak@stagecraft.example", "tomas");
export const maya = portrayed("Maya Okafor", "maya@okafor.example", "maya");
export const oleg = portrayed("Олег Савченко", "oleg.savchenko@zvuk.example", "oleg");
export const defne = portrayed("Defne Aydın", "defne.aydin@isik.example", "defne");
export const samir = portrayed("سمير حداد", "samir@haddad.example", "samir");
export const greta = lettered("Greta Holm", "greta.holm@allotments.example", "GH", "4e7a5a");
export const petr = lettered("Petr Novotny", "petr@allotments.example", "PN", "8e5a3c");
export const leila = lettered("Leila Brandt", "leila.brandt@allotments.example", "LB", "7a4e8a");
export const hanna = lettered("Hanna Weiß", "hanna@weiss.example", "HW", "2f6f73");
export const elodie = lettered("Élodie Garnier", "elodie@garnier.example", "ÉG", "b8433f");
export const jose = lettered("José Núñez", "jose@nunez.example", "JN", "b36b00");
export const olena = lettered("Олена Коваль", "olena@koval.example", "ОК", "4b6a9b");
export const lukasz = lettered("Łukasz Żak", "lukasz@zak.example", "ŁŻ", "5d7a3a");
