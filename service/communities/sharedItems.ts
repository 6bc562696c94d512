import type { LocaleCode } from '@/contract/account';
import type { AlertPayload } from '@/contract/alertPosts';
import type { GroupPrice } from '@/contract/group';
import type { PublicItem, SharedItem } from '@/contract/join';
import { jobFacts } from '../alertPosts/jobFacts';
import { kindWord } from '../cards/kindWords';
import { cityIn } from './cities';
import { summaryOf } from './communities';
import { doorOf } from './entryProduct';
import { ticketPrices, tiersOf, withoutPasses } from '../events/eventView';
import { hasEnded } from '../events/StoredEvent';
import { eventsOf, isClosed, isGuest, isOpenTo } from '../events/storedEvents';
import { demoId, nextId } from '../frame/ids';
import { inRupees } from '../frame/inRupees';
import { keptFor } from '../frame/keptFor';
import { languageOf } from '../frame/languageOf';
import { on, onOpen } from '../frame/on';
import { isRefused, refuse } from '../frame/Refusal';
import { asWritten, type Both, inOneText } from '../frame/words';
import { isSoldOut, offersOf } from '../creators/offers';
import { formerlyLinked, linkedCourse } from '../courses/courseLink';
import { accessOf, entryPrice, isOver } from '../courses/courseView';
import type { StoredCourse } from '../courses/StoredCourse';
import { isFull } from '../groups/joinRequests';
import { allCourses, coursesOf, publishedCourses } from '../courses/storedCourses';
import { sayTo } from '../people/beforeStart';
import { goesBy } from '../people/handles';
import { isBanned, isStaff, mayRead, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import { publishedPosts } from '../world/posts';
import { previewOf } from '../world/previewOf';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import { jobTitleOf } from '../world/textsOn';
import type { World } from '../world/World';

type Found = Pick<SharedItem, 'id' | 'cardKindLabel' | 'imageKey'> &
  Partial<Pick<SharedItem, 'startsAt' | 'city' | 'pricePaise' | 'listPricePaise' | 'isOver'>> & {
    /** What its creator wrote, or words of ours in both languages. */
    title: string | Both;
    subtitle: string | Both | null;
    /** Follows the price in words: "a month". */
    per?: string;
    /** There are dearer ones. */
    isLowest?: boolean;
    /** Nobody new can take part any more. */
    isClosed?: boolean;
    /** Others read its name alone. */
    forSome?: boolean;
    /** Below the community's own path. */
    path: string;
    /** What someone who is already in the community can do; "open" when left out. */
    action?: SharedItem['viewer']['action'];
    /** They have paid for it, and open it without the community, too. */
    isTheirs?: boolean;
  };

type Find = (community: StoredCommunity, id: string, me: Person | null, world: World) => Found | undefined;

const kinds = new Map<string, Find[]>();

/** What has ended says so, and no longer when it begins or what it costs: nobody is to join for it. */
export const OVER = {
  isOver: true,
  isClosed: true,
  startsAt: null,
  pricePaise: null,
  subtitle: { en: 'This is over', hi: 'यह ख़त्म हो चुका है' },
};

/** Nobody is to pay for a community first, and read this then. */
export const FULL = { en: 'All places are taken', hi: 'सभी जगहें भर गई हैं' };

const fullAnd = (text: string | null) => inOneText(text ? [FULL, asWritten(text)] : [FULL]);

type Reader = Pick<Person, 'phone' | 'locale'>;

const told = (words: string | Both, reader: Reader) =>
  typeof words === 'string' ? words : sayTo(reader, words);

/** Whoever is not signed in. */
const somebody = (locale: LocaleCode): Reader => ({ phone: null, locale });

/** Lets links of the form /{handle}/{slug}/{id} lead to things of an area. What the first way finds nowhere the next may. */
export const shareItems = (slug: string, ...ways: Find[]) => void kinds.set(slug, ways);

/** Nobody is led to pay for a community because of a thing that is over. */
const leadsToNothing = (community: StoredCommunity, item: Found, me: Person | null) =>
  item.isClosed &&
  !item.isTheirs &&
  community.entry === 'payment' &&
  me &&
  !isStaff(community, me.id) &&
  !membershipOf(community, me.id);

function itemIn(
  communities: StoredCommunity[],
  { world, slug, id, me }: { world: World; slug: string; id: string; me: Person | null },
) {
  for (const find of kinds.get(slug) ?? [])
    for (const community of communities) {
      const item = find(community, id, me, world);
      if (item && !leadsToNothing(community, item, me))
        return { community, creator: personBy(world, community.creatorId), item };
    }
  return refuse(404, 'item.not_found', 'This is no longer there');
}

/** A link names the community, or its creator. */
function itemBy(world: World, slug: string, id: string, me: Person | null, handle?: string) {
  const named = handle?.toLowerCase();
  const isMeant = (community: StoredCommunity) =>
    !named || named === community.handle || goesBy(personBy(world, community.creatorId), named);
  return itemIn(world.communities.filter(isMeant), { world, slug, id, me });
}

/** What a price that is paid again and again is for. */
const PER = { month: 'a month', quarter: 'a quarter', year: 'a year' };

/** What a group costs, or will cost once its creator is verified: nobody is to come for it as for a free one. */
export const priceOfGroup = ({ price, waitingPricePaise }: StoredGroup): GroupPrice | null =>
  price ?? (waitingPricePaise ? { pricePaise: waitingPricePaise, interval: 'month' } : null);

shareItems('group', (community, id, me) => {
  const group = community.groups.find((each) => each.id === id && !each.archivedAt);
  const price = group && priceOfGroup(group);
  return (
    group && {
      id,
      title: group.name,
      subtitle: isFull(group) ? fullAnd(group.description) : group.description,
      cardKindLabel: group.type === 'broadcast' ? 'Channel' : 'Group',
      imageKey: community.coverKey,
      pricePaise: price?.pricePaise ?? null,
      per: price?.interval && PER[price.interval],
      path: `/groups/${id}`,
      action: me && mayRead(community, group, me.id) ? 'open' : group.price ? 'buy' : 'ask',
    }
  );
});

/** Where the app offers links to posts: what a channel sells or keeps for some is not told to whoever has an id. */
const isForAll = ({ type, joinMode, archivedAt, productId, price, settings }: StoredGroup) =>
  type === 'broadcast' &&
  joinMode === 'open' &&
  !archivedAt &&
  !productId &&
  !price &&
  settings.copyForwardEnabled !== false;

const findPost: Find = (community, id, me) => {
  for (const group of community.groups) {
    const post = publishedPosts(group).find((each) => each.id === id);
    if (!post) continue;
    const open = isForAll(group) || (me && mayRead(community, group, me.id));
    const { jobAlert }: AlertPayload = post.payload ?? {};
    return {
      id,
      title: open ? (jobTitleOf(post) ?? previewOf(post)) : group.name,
      subtitle: group.name,
      cardKindLabel: open && jobAlert ? 'Job' : 'Post',
      // Only members open the files of its messages.
      imageKey: null,
      path: `/groups/${group.id}/post/${id}`,
      action: me && mayRead(community, group, me.id) ? 'open' : 'ask',
      ...(open && jobAlert && jobFacts(post, jobAlert)),
    };
  }
  return undefined;
};
shareItems('post', findPost);
shareItems('job', findPost);

function courseItem(
  community: StoredCommunity,
  course: StoredCourse | undefined,
  me: Person | null,
): Found | undefined {
  if (!course) return undefined;
  const { pricePaise, interval } = entryPrice(course);
  const isTheirs = !!me && accessOf(community, course, me.id).level === 'full';
  return {
    id: course.id,
    title: course.title,
    subtitle: { en: 'Short lessons, at your own pace', hi: 'छोटे-छोटे लेसन, अपनी रफ़्तार से' },
    cardKindLabel: 'Course',
    imageKey: community.coverKey,
    pricePaise,
    per: interval && PER[interval],
    listPricePaise: course.price?.mrpPaise ?? null,
    path: `/courses/${course.id}`,
    isTheirs,
    ...(isOver(course) && !isTheirs && OVER),
  };
}

/** Those of other communities that this one shows as well. */
const shownCourses = (world: World, community: StoredCommunity) =>
  allCourses(world).flatMap(({ course }) =>
    course.status === 'published' && course.listedIn.includes(community) ? course : [],
  );

/** One that takes no new students stays open to those it has. */
const coursesWith = (community: StoredCommunity, me: Person | null) =>
  coursesOf(community).filter(
    (course) => me && course.students.has(me.id) && accessOf(community, course, me.id).level === 'full',
  );

shareItems(
  'course',
  (community, id, me) => courseItem(community, linkedCourse(publishedCourses(community), id), me),
  (community, id, me, world) => courseItem(community, linkedCourse(shownCourses(world, community), id), me),
  (community, id, me) => courseItem(community, linkedCourse(coursesWith(community, me), id), me),
  (community, id, me, world) => {
    const courses = new Set([...publishedCourses(community), ...shownCourses(world, community)]);
    return courseItem(community, formerlyLinked([...courses], id), me);
  },
);

shareItems('session', (community, id) => {
  const call = offersOf(community).bookingTypes.find((each) => each.id === id);
  if (!call) return undefined;
  return {
    id,
    title: call.title,
    subtitle: {
      en: `${call.durationMinutes} minutes, one to one`,
      hi: `${call.durationMinutes} मिनट, सिर्फ़ आप दोनों`,
    },
    cardKindLabel: 'Call',
    imageKey: community.coverKey,
    pricePaise: call.pricePaise,
    path: `/events/book?type=${id}`,
  };
});

/** Whoever lives elsewhere reads that they can come. */
const ONLINE = { en: 'Online', hi: 'ऑनलाइन' };

const FOR_GROUP = { en: 'This is for one group only', hi: 'यह सिर्फ़ एक ग्रुप के लिए है' };

shareItems('event', (community, id, me) => {
  const event = eventsOf(community).find(
    (each) => each.id === id && !each.archived && each.status !== 'draft',
  );
  if (!event) return undefined;
  const isOff = event.status === 'cancelled';
  const about = {
    id,
    title: event.title,
    cardKindLabel: 'Event',
    isClosed: isClosed(community, event),
    forSome: !!event.hostGroupId,
    isTheirs: !!me && isGuest(event, me.id) && !isBanned(community, me.id),
  };
  const news = {
    ...((isOff || hasEnded(event)) && OVER),
    ...(isOff && { subtitle: { en: 'This was called off', hi: 'यह रद्द हो गया है' } }),
  };
  // An event of one group is told to whoever may open it. Others read where to ask, if they may know of that group.
  if (event.hostGroupId && !(me && isOpenTo(community, event, me.id))) {
    const host = community.groups.find(({ id: groupId }) => groupId === event.hostGroupId);
    return host?.access.listedOnProfile && !host.archivedAt
      ? { ...about, subtitle: FOR_GROUP, imageKey: null, path: `/groups/${host.id}/about`, ...news }
      : undefined;
  }
  const tiers = tiersOf(event);
  const prices = ticketPrices(withoutPasses(event, tiers));
  const place = event.kind === 'online' ? ONLINE : event.location && asWritten(event.location);
  return {
    ...about,
    subtitle: isSoldOut(event) ? inOneText(place ? [FULL, place] : [FULL]) : place,
    imageKey: event.coverAssetId ?? community.coverKey,
    startsAt: event.startsAt,
    city: event.location && cityIn(event.location),
    pricePaise: Math.min(...prices),
    isLowest: new Set(prices).size > 1,
    path: `/events/${id}`,
    ...news,
  };
});

/** A thing of this community as an invite leads to it: as it is by now, and not at all once it is gone. */
export function linkedItem(
  world: World,
  community: StoredCommunity,
  thing: { slug: string; id: string },
  { me, locale }: { me: Person | null; locale: LocaleCode },
) {
  const reader = me ?? somebody(locale);
  const find = () => itemIn([community], { world, ...thing, me }).item;
  if (isRefused(find)) return undefined;
  const { title, subtitle, path } = find();
  return {
    title: told(title, reader),
    subtitle: subtitle && told(subtitle, reader),
    appPath: `/community/${community.id}${path}`,
  };
}

const FROM = {
  en: (price: string) => `From ${price}`,
  hi: (price: string) => `${price} से`,
} satisfies Record<LocaleCode, (price: string) => string>;

function publicItem(
  world: World,
  slug: string,
  { community, creator, item }: ReturnType<typeof itemBy>,
  reader: Reader,
) {
  const { locale } = reader;
  const {
    path: _path,
    action: _action,
    isClosed: _isClosed,
    forSome: _forSome,
    isTheirs: _isTheirs,
    per = '',
    isLowest,
    title,
    subtitle,
    ...shown
  } = item;
  const { id, name, handle, avatarKey, theme, niche, memberCount, memberCountHidden } = summaryOf(
    world,
    community,
  );
  const { displayName, avatarKey: photo, verified } = creator;
  const price = `${inRupees(item.pricePaise ?? 0)} ${kindWord(per, locale)}`.trim();
  return {
    startsAt: null,
    pricePaise: null,
    listPricePaise: null,
    ...shown,
    priceLabel: item.pricePaise ? (isLowest ? FROM[locale](price) : price) : null,
    title: told(title, reader),
    subtitle: subtitle && told(subtitle, reader),
    cardKindLabel: kindWord(item.cardKindLabel, locale),
    slug,
    creator: { displayName, avatarKey: photo, verified },
    community: {
      id,
      name,
      handle,
      avatarKey,
      theme,
      niche,
      memberCount,
      memberCountHidden,
      ...doorOf(community),
    },
  } satisfies PublicItem;
}

/** What the person can do: members use it, others get in first, and who was removed opens only what they have paid for. */
function actionFor(community: StoredCommunity, { action = 'open', isTheirs }: Found, me: Person) {
  if (isStaff(community, me.id) || membershipOf(community, me.id)) return action;
  if (isTheirs) return 'open';
  if (isBanned(community, me.id)) return 'none';
  if (community.members.some(({ personId, status }) => personId === me.id && status === 'pending'))
    return 'asked';
  return ({ payment: 'buy', approval: 'ask', open: 'join' } as const)[community.entry];
}

interface LinkedAt {
  slug: string;
  id: string;
  handle?: string;
}

/** A thing as anyone sees it behind its link. */
export const publicItemOf = (world: World, { slug, id, handle }: LinkedAt, locale: LocaleCode) =>
  publicItem(world, slug, itemBy(world, slug, id, null, handle), somebody(locale));

/** Anyone sees more of it than its name. */
export const isForEverybody = (world: World, { slug, id, handle }: LinkedAt) => {
  const find = () => itemBy(world, slug, id, null, handle);
  return !isRefused(find) && !find().item.forSome;
};

onOpen('GET /v1/public/items/{slug}/{id}', ({ world, me, path, query, headers }) => {
  const found = itemBy(world, path.slug, path.id, me, query.handle);
  return publicItem(world, path.slug, found, me ?? somebody(languageOf(headers)));
});

on('GET /v1/me/items/{slug}/{id}', ({ world, me, path, query, origin }) => {
  const found = itemBy(world, path.slug, path.id, me, query.handle);
  const { imageKey } = found.item;
  const { coverKey } = found.community;
  const picture = imageKey ?? coverKey;
  const shown = publicItem(world, path.slug, found, me);
  return {
    ...shown,
    description: shown.subtitle,
    imageUrl: picture && `${origin}/v1/public/assets/${encodeURIComponent(picture)}`,
    imageSource: picture === coverKey ? 'community' : 'item',
    forAll: isForEverybody(world, { ...path, handle: query.handle }),
    appPath: `/community/${found.community.id}${found.item.path}`,
    viewer: { action: actionFor(found.community, found.item, me) },
  };
});

onOpen('GET /v1/public/courses/{courseId}', ({ world, me, path, headers }) => {
  const { item, creator } = itemBy(world, 'course', path.courseId, me);
  const title = told(item.title, me ?? somebody(languageOf(headers)));
  return { title, creatorName: creator.displayName };
});

/** Short codes and what they stand for. */
export const shortLinksOf = keptFor(
  (_world: World) =>
    new Map([
      ['Run6am', '/j/RUN6AM'],
      ['rivrs1', '/@riverside'],
      ['AskMe1', `/communities/${demoId('community riverside')}/dm`],
      ['Batch1', `/chalk/batch/${demoId('batch chalk bank')}`],
      ['Again1', '/s/AskMe1'],
      ['Sunrun', `/riverside/events/${demoId('event riverside long-run')}`],
    ]),
);

on('POST /v1/share-links', ({ world, body }) => {
  const target = String(body?.target ?? '');
  if (!/^\/(?!\/)/.test(target)) refuse(422, 'link.not_ours', 'Only links of our own pages can be shortened');
  const links = shortLinksOf(world);
  const known = [...links].find(([, path]) => path === target)?.[0];
  const code = known ?? nextId().replaceAll('-', '').slice(0, 7);
  links.set(code, target);
  return { code };
});

onOpen('GET /v1/public/share-links/{code}', ({ world, path }) => ({
  target: shortLinksOf(world).get(path.code) ?? refuse(404, 'link.not_found', 'This link leads nowhere'),
}));
