import type { Account } from '@/contract/account';
import type { MyProfile, ProfileChange } from '@/contract/profile';
import { platformTime } from '@/core/clock/platformTime';
import { linksOf } from '@/features/growth/link-page/linkList';
import { type LinkEditRow, rowFromLink, rowProblem } from '@/features/growth/link-page/linkRows';

type ChannelNames = Parameters<typeof linksOf>[1];

/** What everybody changes about themselves. */
export interface AccountFields {
  name: string;
  email: string;
  city: string;
  cityPublic: boolean;
  /** Creators have one on their page instead. */
  bio: string;
}

/** What a creator changes about their page. */
export interface PageFields {
  handle: string;
  bio: string;
  /** A year, as typed. */
  since: string;
  qualifications: string[];
  links: LinkEditRow[];
}

export const accountFields = (me: Account): AccountFields => ({
  name: me.displayName,
  email: me.email ?? '',
  city: me.profileCity ?? '',
  cityPublic: me.cityPublic,
  bio: me.bio ?? '',
});

export const pageFields = (page: MyProfile): PageFields => ({
  handle: page.handle ?? '',
  bio: page.bio ?? '',
  since: page.practisingSince ? String(page.practisingSince) : '',
  qualifications: page.qualifications,
  links: page.links.map(rowFromLink),
});

const EARLIEST = 1940;

/** Undefined for a text that is no year in which somebody here can have started. */
export function yearOf(text: string, now = new Date(platformTime())) {
  if (!text.trim()) return null;
  const year = /^\d{4}$/.test(text.trim()) ? Number(text) : 0;
  return year >= EARLIEST && year <= now.getFullYear() ? year : undefined;
}

/** How many years the page will show. */
export function yearsOf(text: string, now = new Date(platformTime())) {
  const year = yearOf(text, now);
  return year ? now.getFullYear() - year : null;
}

/** What has to be put right before anything is sent. */
export type ProfileProblem = 'name' | 'email' | 'since' | 'links';

const EMAIL = /^[^ @]+@[^ @]+\.[^ @]+$/;

export function problemOf(own: AccountFields, page: PageFields | null): ProfileProblem | null {
  const email = own.email.trim();
  if (!own.name.trim()) return 'name';
  if (email && !EMAIL.test(email)) return 'email';
  if (page && yearOf(page.since) === undefined) return 'since';
  return page?.links.some(rowProblem) ? 'links' : null;
}

const handleOf = (text: string) => text.trim().replace(/^@/, '').toLowerCase();

const pageValues = (page: PageFields, names: ChannelNames) => ({
  bio: page.bio.trim(),
  practisingSince: yearOf(page.since) ?? null,
  qualifications: page.qualifications.map((text) => text.trim()).filter(Boolean),
  links: linksOf(page.links, names),
  ...(handleOf(page.handle) && { handle: handleOf(page.handle) }),
});

const accountValues = (own: AccountFields) => ({
  displayName: own.name.trim(),
  email: own.email.trim() || null,
  profileCity: own.city.trim() || null,
  cityPublic: own.cityPublic,
  bio: own.bio.trim() || null,
});

/** Only what differs: somebody may have changed the rest on another phone meanwhile. */
function changed<T extends object>(before: object, now: T): Partial<T> {
  const was: Record<string, unknown> = { ...before };
  return Object.fromEntries(
    Object.entries(now).filter(([key, value]) => JSON.stringify(value) !== JSON.stringify(was[key])),
  ) as Partial<T>;
}

export const accountChange = (before: AccountFields, now: AccountFields) =>
  changed(accountValues(before), accountValues(now));

/** `names` are those of links without words of their own. */
export const pageChange = (before: PageFields, now: PageFields, names: ChannelNames): ProfileChange =>
  changed(pageValues(before, names), pageValues(now, names));
