/*
 * Keeps one page of settings for a person, lets its owner read and change it, and counts what
 * visitors did there. The routes all go through pageOf, and a change is written into the object it
 * returns, so that object is the state they share. A PATCH checks and gathers everything first,
 * writes it second, and answers with the same profile a GET gives. The pick that is put forward is
 * stored as a mere pointer and looked up again on each read, so an offer that strangers may no
 * longer see drops out by itself.
 */
import type {
  FeaturedPick,
  MyProfile,
  PageBlockKey,
  PageBlockSettings,
  ProfileLink,
} from '@/contract/profile';
import { offeredCalls } from '../calls/storedCalls';
import { cameBetween } from '../communities/comings';
import { summaryOf } from '../communities/communities';
import { isForEverybody, publicItemOf } from '../communities/sharedItems';
import { hasEnded } from '../events/StoredEvent';
import { eventsOf } from '../events/storedEvents';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { canBePerson, takeHandle } from '../people/handles';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';
import { personId } from '../world/people';
import type { World } from '../world/World';
import { creatorBy } from './creatorBy';
import { ratingOf, reviewsOf } from './reviews';

/**
 * The order of a fresh page, and the only keys a sent order may name; PATCH also appends from here
 * whatever a sent order leaves out.
 */
const BLOCKS = ['communities', 'call', 'featured', 'reviews', 'offers', 'links'] as const;
const LINK_KINDS = [
  ...(['instagram', 'youtube', 'x', 'linkedin', 'whatsapp', 'telegram', 'github', 'facebook'] as const),
  ...(['threads', 'pinterest', 'tiktok', 'snapchat', 'website', 'other'] as const),
];
/**
 * What goes beyond this is dropped without a refusal: of 12 sent, the first 10 are checked and
 * kept.
 */
const MOST_QUALIFICATIONS = 10;

/** Only a check of the papers may say these of anybody. */
const REGULATED = /\b(sebi|doctor|dr\.|mbbs|advocate|chartered accountant|dietitian|psychologist)\b/i;
/**
 * Tested against the bio as well as each qualification. The word counts in any case, but only as a
 * whole word.
 */
const LOOKS_VERIFIED = /[✓✔☑]|✅|\bverified\b/i;

interface StoredPage {
  /**
   * Null until the owner tells a year; experienceOf then gives 0.
   */
  practisingSince: number | null;
  qualifications: string[];
  links: ProfileLink[];
  order: PageBlockKey[];
  /**
   * A key that is missing here counts as hidden.
   */
  show: PageBlockSettings['show'];
  /**
   * Only slug and id, never a copy of the offer, so title and price come fresh from the item at
   * each read.
   */
  featured: FeaturedPick | null;
  /** When others looked at it, and opened its links. */
  seen: { views: string[]; linkTaps: string[] };
}

const link = (kind: ProfileLink['kind'], label: string, url: string, description: string | null = null) => ({
  kind,
  label,
  url,
  description,
});

/**
 * Spreads the moments over days 0 to 29 in turn: 1284 of them put 43 on each of days 0 to 23 and
 * 42 on each of the other six.
 */
const lately = (count: number) => Array.from({ length: count }, (_, at) => moment(`${at % 30}d`));

/**
 * By person id, and only the fields that differ from the defaults in pageOf.
 */
const demoPages: Record<string, Partial<StoredPage>> = {
  [personId('meera')]: {
    practisingSince: 2014,
    qualifications: ['M.Sc. Mathematics', 'B.Ed.', 'Ran 11 half marathons'],
    links: [
      link('instagram', 'Sunday runs', 'https://instagram.com/meera.runs'),
      link('youtube', 'Maths in ten minutes', 'https://youtube.com/@meeramaths', 'A new sum every Friday'),
      link('whatsapp', 'WhatsApp', 'https://wa.me/919810000001'),
      link('website', 'Route maps', 'http://riverside-runners.example/maps'),
      link('telegram', 'Doubts channel', 'https://t.me/meeramaths'),
    ],
    seen: { views: lately(1284), linkTaps: lately(311) },
  },
  [personId('vikram')]: {
    practisingSince: 2012,
    qualifications: ['Twelve years in equity research'],
    links: [link('linkedin', 'LinkedIn', 'https://linkedin.com/in/vikram-iyer')],
    order: ['featured', 'communities', 'call', 'reviews', 'offers', 'links'],
    show: { featured: true, communities: true, call: true, reviews: true, offers: true, links: true },
    featured: { slug: 'course', id: demoId('course ledger first-salary') },
    seen: { views: lately(402), linkTaps: lately(57) },
  },
};

/**
 * The demo fields are spread last, so they win over the defaults. They are cloned because the
 * routes change the page in place, which would otherwise write into demoPages. For a person
 * without a demo page the clone is undefined, and spreading that adds nothing.
 */
export const pageOf = keptFor(({ id }: Person): StoredPage => ({
  practisingSince: null,
  qualifications: [],
  links: [],
  order: [...BLOCKS],
  show: { communities: true, call: true, reviews: true, offers: true, links: true },
  featured: null,
  seen: { views: [], linkTaps: [] },
  ...structuredClone(demoPages[id]),
}));

/**
 * Communities that are not active count for nothing on the page: their offers, calls, reviews and
 * joins drop out, and somebody left without an active one is shown as a member.
 */
export const runBy = (world: World, person: Person) =>
  world.communities.filter(
    ({ creatorId, communityStatus }) => creatorId === person.id && communityStatus === 'active',
  );

/** What the page shows, in its own order. */
export function shownBlocks(person: Person) {
  const { order, show, featured } = pageOf(person);
  // Featured needs a pick besides its switch, since the switch alone would leave an empty block.
  return order.filter((key) => show[key] && (key !== 'featured' || featured));
}

/** An offer as strangers see it, as long as they may. */
function offerOf(world: World, me: Person, { slug, id }: FeaturedPick) {
  // The pick doesn't say which community it belongs to, so each one the person runs is tried, and
  // the first in which everybody may open the item wins.
  for (const { handle } of runBy(world, me)) {
    const at = { slug, id, handle };
    if (isForEverybody(world, at)) return publicItemOf(world, at, me.locale);
  }
  return undefined;
}

/** An event that is over is put forward no more; once it is held again, it is back. */
const isOver = (world: World, me: Person, { slug, id }: FeaturedPick) =>
  slug === 'event' &&
  runBy(world, me).some((community) =>
    eventsOf(community).some((event) => event.id === id && hasEnded(event)),
  );

export function featuredOf(world: World, me: Person, origin: string) {
  const { featured } = pageOf(me);
  // No pick, an event that is over and an offer not open to all end alike in undefined. The stored
  // pick stays untouched.
  const offer = featured && !isOver(world, me, featured) && offerOf(world, me, featured);
  if (!offer) return undefined;
  const { slug, id, title, subtitle, priceLabel, imageKey, community } = offer;
  // The key is encoded so that a slash in it stays within one path segment. The path begins with
  // the person's own handle, or with the community's while they have none: handle "asha", slug
  // "course" and id "c1" give /asha/course/c1.
  return {
    id,
    title,
    subtitle,
    priceLabel,
    imageUrl: imageKey && `${origin}/v1/public/assets/${encodeURIComponent(imageKey)}`,
    webPath: `/${me.handle ?? community.handle}/${slug}/${id}`,
  };
}

/**
 * Counts calendar years, not full ones: from 2014, any day of 2026 gives 12. The year of the start
 * itself gives 0, which profileOf leaves out.
 */
export const experienceOf = (person: Person, now = new Date()) => {
  const { practisingSince } = pageOf(person);
  return practisingSince ? now.getFullYear() - practisingSince : 0;
};

/**
 * Stored nulls become undefined here, because the profile marks what is not set by leaving it out.
 * Reviews and calls are gathered over all active communities of the person, and each call carries
 * its community's handle to tell where it is booked.
 */
function profileOf(world: World, me: Person, origin: string): MyProfile {
  const { practisingSince, qualifications, links, order, show } = pageOf(me);
  const communities = runBy(world, me);
  return {
    kind: communities.length ? 'creator' : 'member',
    handle: me.handle ?? undefined,
    displayName: me.displayName,
    avatarKey: me.avatarKey ?? undefined,
    bio: me.bio ?? undefined,
    experienceYears: experienceOf(me) || undefined,
    practisingSince: practisingSince ?? undefined,
    qualifications,
    verified: me.verified,
    links,
    order,
    show,
    featured: featuredOf(world, me, origin),
    reviews: ratingOf(reviewsOf(world, communities)) ?? undefined,
    communities: communities.map((community) => {
      const { id, handle, name, memberCount, theme, avatarKey, coverKey } = summaryOf(world, community);
      return {
        id,
        handle,
        name,
        description: community.description || undefined,
        memberCount,
        theme: theme ?? undefined,
        avatarKey: avatarKey ?? undefined,
        coverKey: coverKey ?? undefined,
      };
    }),
    bookingTypes: communities.flatMap((community) =>
      offeredCalls(community).map(({ id, title, durationMinutes, pricePaise }) => ({
        id,
        title,
        durationMinutes,
        pricePaise,
        communityHandle: community.handle,
      })),
    ),
  };
}

/** Strangers open these in a browser in which they are signed in elsewhere. */
const isWebAddress = (url: string) => {
  // new URL throws on text it cannot parse, so canParse is asked first. An unreadable address gets
  // an empty protocol and fails the test below, just as javascript: or mailto: does.
  const { protocol } = URL.canParse(url) ? new URL(url) : { protocol: '' };
  return protocol === 'https:' || protocol === 'http:';
};

const checkLink = (sent: ProfileLink): ProfileLink => {
  const url = checkText(sent, 'url', { max: 2000 });
  if (!isWebAddress(url)) refuse(422, 'profile.link_invalid', 'A link begins with https:// or http://');
  // Built field by field, so anything else that was sent along is not stored. A label may be
  // empty, and an empty description becomes null.
  return {
    kind: checkOneOf(sent, 'kind', LINK_KINDS),
    label: checkText(sent, 'label', { min: 0, max: 80 }),
    url,
    description: sent.description ? checkText(sent, 'description', { max: 200 }) : null,
  };
};

function checkQualification(text: string) {
  // checkText reads a named field of an object, hence the wrapping of a bare string.
  const words = checkText({ text }, 'text', { max: 120 });
  if (REGULATED.test(words))
    refuse(422, 'profile.regulated_qualification', 'This qualification needs its papers checked first');
  if (LOOKS_VERIFIED.test(words))
    refuse(422, 'profile.looks_verified', 'Only a check of the papers can make a page look verified');
  return words;
}

on('GET /v1/me/profile', ({ world, me, origin }) => profileOf(world, me, origin));

// A field that is not sent stays as it is. All checks come before the first write, so a bad link
// at the end of a request cannot leave a new handle or bio behind.
on('PATCH /v1/me/profile', ({ world, me, body, origin }) => {
  const page = pageOf(me);
  const { handle, bio, practisingSince, qualifications, links, order, show, featured } = body;
  const change: Partial<StoredPage> = {};
  if (handle !== undefined && !canBePerson(world, me, handle))
    refuse(409, 'profile.handle_taken', 'This address is taken. Try another one.');
  if (bio !== undefined && LOOKS_VERIFIED.test(bio))
    refuse(422, 'profile.looks_verified', 'Only a check of the papers can make a page look verified');
  // Undefined means the bio was not sent. An empty one is allowed and is stored as null further
  // down.
  const words = bio === undefined ? undefined : checkText(body, 'bio', { min: 0, max: 500 });
  // Null skips the range check and clears the year.
  if (practisingSince !== undefined)
    change.practisingSince =
      practisingSince && checkWhole(body, 'practisingSince', { min: 1940, max: new Date().getFullYear() });
  if (qualifications)
    change.qualifications = qualifications.slice(0, MOST_QUALIFICATIONS).map(checkQualification);
  // The sent list replaces the old one as a whole; links are not merged.
  if (links) change.links = links.map(checkLink);
  // Unknown keys go, repeats keep their first place and missing blocks follow in the default
  // order: links, links, call becomes links, call, communities, featured, reviews, offers. So the
  // stored order names each block exactly once.
  if (order) change.order = [...new Set([...order.filter((key) => BLOCKS.includes(key)), ...BLOCKS])];
  // Merged over the present switches, so one switch can be sent alone.
  if (show) change.show = { ...page.show, ...show };
  // Null takes the pick away, while undefined leaves it.
  if (featured !== undefined)
    change.featured = featured && {
      slug: checkOneOf(featured, 'slug', ['course', 'event', 'product']),
      id: checkText(featured, 'id'),
    };
  if (change.featured && !offerOf(world, me, change.featured))
    refuse(422, 'profile.featured_hidden', 'Not everybody may open this. Choose something that all can see.');
  // Nothing is kept of a change that is refused.
  Object.assign(page, change);
  // The handle was already found free above; taking it waits until nothing can be refused by the
  // checks any more. Sending one's present handle again takes nothing.
  if (handle !== undefined && handle !== me.handle) takeHandle(me, handle);
  if (words !== undefined) me.bio = words || null;
  return profileOf(world, me, origin);
});

const STATS_DAYS = 30;

on('GET /v1/me/page/stats', ({ world, me }) => {
  // ISO times in the same UTC form sort as text just as they do in time, so the counting below
  // compares strings without parsing them.
  const since = new Date(Date.now() - STATS_DAYS * 86_400_000).toISOString();
  const { views, linkTaps } = pageOf(me).seen;
  const count = (times: string[]) => times.filter((at) => at >= since).length;
  return {
    views: count(views),
    linkTaps: count(linkTaps),
    joins: runBy(world, me).flatMap((community) => cameBetween(community, since)).length,
  };
});

onOpen('POST /v1/creators/{handle}/profile/taps', ({ world, path, body }) => {
  const { links, seen } = pageOf(creatorBy(world, path.handle));
  // The address must equal a stored link exactly. Anything else is answered with counted: false
  // and adds nothing, so visitors can't raise the number with addresses that are not on the page.
  const counted = links.some(({ url }) => url === body.url);
  if (counted) seen.linkTaps.push(new Date().toISOString());
  return { counted };
});
