/*
 * Holds the people of the demo world: a named cast who speak, and 240 quiet ones known by number.
 * Other modules refer to people by cast key or number, and `personId` turns either into the id
 * that `demoPeople` gives the same person. Both build that id from the same text, so a change to
 * one needs the same change in the other. Sign-ins are matched to the cast by position alone.
 */
import { demoId } from '../frame/ids';
import { pictureKey } from './pictures';
import type { Person } from './Person';

/** Who may sign in to the demo world, and how. The one-time code is 123456 for everyone. */
export const signIns = [
  { who: 'creator', phone: '+919810000001', password: 'demo-creator' },
  { who: 'member', phone: '+919810000002', password: 'demo-member' },
  { who: 'moderator', phone: '+919810000003', password: 'demo-moderator' },
  { who: 'content manager', phone: '+919810000004', password: 'demo-manager' },
  { who: 'second creator', phone: '+919810000005', password: 'demo-creator-2' },
  { who: 'newcomer', phone: '+919810000006', password: 'demo-newcomer' },
  { who: 'signs in by code', phone: '+919810000007', password: null },
  { who: 'closed by support', phone: '+919810000008', password: 'demo-closed' },
  { who: 'about to leave', phone: '+919810000009', password: 'demo-leaving' },
];

export interface Cast {
  name: string;
  alias?: string;
  city?: string;
  bio?: string;
  /**
   * Somebody counts as verified only with both a handle and a bio: meera is, lakshmi, who has no
   * bio, is not.
   */
  handle?: string;
  locale?: 'en' | 'hi';
}

/** Everyone who speaks in the demo world, by the name that its files call them. */
export const cast = {
  meera: {
    name: 'Meera Joshi',
    handle: 'meera',
    city: 'Nashik',
    bio: 'Maths teacher by day, runner by dawn. I like problems that look hard and are not.',
  },
  arjun: { name: 'Arjun Patel', city: 'Nashik', bio: 'Bank exams in spring, first 10K in winter.' },
  sunita: { name: 'Sunita Rao', city: 'Nashik', bio: 'Physiotherapist. Ask me before you ice it.' },
  farhan: { name: 'Farhan Sheikh', city: 'Pune', bio: 'I draw the diagrams.' },
  vikram: {
    name: 'Vikram Iyer',
    handle: 'vikram',
    city: 'Mumbai',
    bio: 'Twelve years of reading balance sheets so that you read one page.',
  },
  pooja: { name: 'Pooja Nair', city: 'Kochi' },
  ramesh: { name: 'Ramesh Yadav', city: 'Lucknow', locale: 'hi' },
  gopal: { name: 'Gopal Mishra', city: 'Patna' },
  leela: { name: 'Leela D’Souza', city: 'Panaji' },
  neha: { name: 'Neha Kulkarni', alias: 'Neha K', city: 'Nashik' },
  imran: { name: 'Imran Qureshi', alias: 'Imran', city: 'Aurangabad' },
  lakshmi: { name: 'Lakshmi Venkat', handle: 'lakshmi', alias: 'Lakshmi aunty', city: 'Nashik' },
  kabir: { name: 'Kabir Malhotra', handle: 'kabir', alias: 'Kabir', city: 'Delhi' },
  divya: { name: 'Divya Thomas', alias: 'Divya', city: 'Bengaluru' },
  rohit: { name: 'Rohit Shinde', alias: 'Rohit from Panchavati', city: 'Nashik' },
  ananya: { name: 'Ananya Ghosh', handle: 'ananya', alias: 'Ananya', city: 'Kolkata' },
  harpreet: { name: 'Harpreet Singh', handle: 'harpreet', alias: 'Harpreet', city: 'Ludhiana' },
  shabnam: { name: 'Shabnam Ansari', handle: 'shabnam', alias: 'Shabnam', city: 'Bhopal' },
  dev: { name: 'Dev Chaudhary', alias: 'Dev', city: 'Jaipur' },
} satisfies Record<string, Cast>;

/**
 * Taken from the keys, so a misspelt name in a demo file fails type checking.
 */
export type CastName = keyof typeof cast;

/**
 * The length matters: `nameOf` steps through the 46 names by 7, which shares no factor with 46, so
 * 46 numbers in a row get different first names. Adding or removing one renames most quiet people.
 */
const FIRST =
  'Aarav Aditi Ajay Amrita Anil Asha Bhavna Chetan Deepa Gaurav Geeta Hari Isha Jatin Jyoti Karan Kavita Kiran Lata Mahesh Manisha Mohit Nandini Nikhil Nisha Omkar Pallavi Parth Prakash Priya Rahul Rekha Ritu Sachin Sanjay Sarika Shreya Smita Suresh Swati Tanvi Tejas Uma Varun Vidya Yash'.split(
    ' ',
  );
const LAST =
  'Agarwal Bhat Chavan Das Deshmukh Fernandes Gaikwad Gupta Jain Kamble Khan Kumar Mehta Mishra More Naik Pandey Pawar Pillai Reddy Saxena Sharma Singh Verma Wagh'.split(
    ' ',
  );

/** People who read and react, and never say a word. */
const QUIET_COUNT = 240;

/** What somebody of the demo world is called; a number stands for one of the quiet people. */
export function nameOf(who: CastName | number): string {
  if (typeof who !== 'number') return cast[who].name;
  // Numbers wrap round: 241 is the same person as 1.
  const i = who % QUIET_COUNT;
  // Person 1 takes first name 7 and last name 11, "Chetan Kumar". The steps through the 25 last
  // names would start over at person 25; the added `i / 25` shifts them by one, which makes that
  // person "Smita Bhat".
  return `${FIRST[(i * 7) % FIRST.length]} ${LAST[(i * 11 + Math.floor(i / 25)) % LAST.length]}`;
}

/**
 * Crowds and member lists ask for the same few ids again and again, so each is computed once.
 */
const ids = new Map<string, string>();

export function personId(who: CastName | number): string {
  // Must read like the key in `demoPeople`: "person meera" or "person quiet 3".
  const name = `person ${typeof who === 'number' ? `quiet ${who % QUIET_COUNT}` : who}`;
  if (!ids.has(name)) ids.set(name, demoId(name));
  return ids.get(name)!;
}

/**
 * The first of the cast gets the first row of `signIns`, and so on: meera is the creator, arjun
 * the member. Putting somebody new in front would hand every sign-in to another person. From neha
 * on there is no row left, so phone and password are null.
 */
export function demoPeople(since: string): Person[] {
  const person = (key: string, { name, city, bio, handle, locale = 'en' }: Cast, index: number): Person => ({
    id: demoId(`person ${key}`),
    phone: signIns[index]?.phone ?? null,
    email: null,
    displayName: name,
    locale,
    avatarKey: pictureKey(`people/${key}`),
    coverKey: null,
    bio: bio ?? null,
    profileCity: city ?? null,
    cityPublic: Boolean(city),
    hasPassword: false,
    google: null,
    password: signIns[index]?.password ?? null,
    createdAt: since,
    handle: handle ?? null,
    verified: Boolean(handle && bio),
  });
  // Index -1 finds no row, which leaves quiet people without a way to sign in.
  const quiet = Array.from({ length: QUIET_COUNT }, (_, i) => person(`quiet ${i}`, { name: nameOf(i) }, -1));
  return [...Object.entries(cast).map(([key, each], index) => person(key, each, index)), ...quiet];
}
