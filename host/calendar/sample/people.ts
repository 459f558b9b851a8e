/*
 * Gathers everyone the sample calendar can name into one list: its owner, the staff of three
 * offices, a relative and the people known from the sample mailbox. findPerson searches that list
 * by login or by address, which lets tables elsewhere use whichever is shorter. Staff logins and
 * addresses are both derived from the name, so names must stay distinct.
 */
import { defne, ines, maya, oleg, samir, tomas } from "../../mailbox/people.ts";
import { sampleUser } from "../sampleConfig.ts";
import { BERLIN, HAMBURG, LISBON } from "./offices.ts";

/**
 * Someone without a login is an outsider to the office and can be found by address alone.
 */
export interface Person {
  email: string;
  name: string;
  /** Of those who work with the calendar's owner. */
  login?: string;
  /**
   * One of the ids from offices.ts.
   */
  officeId?: number;
  position?: string;
  /** Address of a portrait. */
  picture?: string;
}

const staff: [name: string, officeId: number, position: string][] = [
  ["Amira Nasser", BERLIN, "Head of Programme"],
  ["Anton Fischer", BERLIN, "Sound Engineer"],
  ["Bea Lorenz", BERLIN, "Stage Designer"],
  ["Carl Winter", BERLIN, "Production Manager"],
  ["Clara Neumann", BERLIN, "Bookings"],
  ["David Okoye", BERLIN, "Lighting Designer"],
  ["Elif Demir", BERLIN, "Press Officer"],
  ["Emma Schulte", BERLIN, "Finance"],
  ["Felix Brandt", BERLIN, "Developer"],
  ["Hanna Keller", BERLIN, "Designer"],
  ["Ivo Petrov", BERLIN, "Technician"],
  ["Jana Vogel", BERLIN, "Producer"],
  ["Kofi Mensah", BERLIN, "Developer"],
  ["Lena Hoffmann", BERLIN, "People and Culture"],
  ["Mats Berg", BERLIN, "Photographer"],
  ["Mina Sato", BERLIN, "Illustrator"],
  ["Noah Weber", BERLIN, "Trainee"],
  ["Paula Reuter", BERLIN, "Editor"],
  ["Rosa Klein", BERLIN, "Reception"],
  ["Theo Lang", BERLIN, "Director"],
  ["Vera Simon", BERLIN, "Accounts"],
  ["Yusuf Kaya", BERLIN, "Logistics"],
  ["Alma Jensen", HAMBURG, "Office Manager"],
  ["Britta Hansen", HAMBURG, "Producer"],
  ["Enno Petersen", HAMBURG, "Harbour Liaison"],
  ["Frida Lund", HAMBURG, "Ticketing"],
  ["Gregor Maass", HAMBURG, "Stage Manager"],
  ["Ilse Thomsen", HAMBURG, "Archive"],
  ["Jonna Rickert", HAMBURG, "Volunteers"],
  ["Karim Aziz", HAMBURG, "Security"],
  ["Levin Claasen", HAMBURG, "Catering"],
  ["Marta Kowalska", HAMBURG, "Sponsors"],
  ["Beatriz Moura", LISBON, "Producer"],
  ["Duarte Reis", LISBON, "Developer"],
  ["Joana Pires", LISBON, "Designer"],
  ["Rui Tavares", LISBON, "Sound Engineer"],
  ["Sofia Antunes", LISBON, "Office Manager"],
];

/**
 * Replaces the first space only: "First Last" becomes "first.last", but a third word would leave a
 * space in the login and in the address built from it.
 */
const toLogin = (name: string) => name.toLowerCase().replace(" ", ".");

/**
 * Takes her identity from the sample user, so that the calendar's owner and the signed-in user
 * share one address.
 */
export const nora: Person = {
  email: sampleUser.email,
  name: sampleUser.name,
  login: sampleUser.login,
  officeId: BERLIN,
  position: "Producer",
};

export const jonas: Person = { email: "jonas@lind.example", name: "Jonas Lind" };

/** Whom she writes mails to. */
const friends = [defne, ines, maya, oleg, samir, tomas].map(
  ({ name = "", email = "", avatar }): Person => ({
    email,
    name,
    ...(avatar?.type === "image" ? { picture: avatar.image } : {}),
  }),
);

/**
 * The order matters to findPerson, which returns the first match; the owner therefore wins over a
 * later entry with the same login or address.
 */
export const people: Person[] = [
  nora,
  ...staff.map(([name, officeId, position]) => ({
    email: `${toLogin(name)}@staff.example.com`,
    name,
    login: toLogin(name),
    officeId,
    position,
  })),
  jonas,
  ...friends,
];

/**
 * Compares exactly, including case. A missing login is undefined and so never equals the text that
 * is looked for.
 */
export const findPerson = (loginOrEmail: string): Person | undefined =>
  people.find(({ login, email }) => loginOrEmail === login || loginOrEmail === email);
