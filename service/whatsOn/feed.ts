import { dayGap, indiaDate } from '@/contract/agreed/indiaDates';
import { heardAt } from '@/contract/agreed/soundOf';
import type { NicheKey } from '@/contract/niche';
import type { FeedParameters, WhatsOnCard, WhatsOnCommunityHit, WhatsOnPrefs } from '@/contract/whatsOn';

import { CITIES, cityNamed, isSameCity, namesOfCity, POPULAR } from '../communities/cities';
import { summaryOf } from '../communities/communities';
import { isFound, isFoundByEar } from '../communities/searchWords';
import { TOPIC_WORDS } from '../communities/topicWords';
import { checkText } from '../frame/checkField';
import { foldText } from '@/contract/agreed/foldText';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { indiaMoment, weekdayOf } from '../frame/indiaDays';
import { personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { byDay, groupOf, inOrder } from './days';
import { hostsOf, isListedFor, isTold, itemsFor } from './items';

const prefsOf = keptFor(({ profileCity }: Person): WhatsOnPrefs => ({
  city: profileCity && cityNamed(profileCity),
  topics: [],
}));

const cardsFor = (world: World, me: Person) => inOrder(itemsFor(world, me).map(({ card }) => card));

interface Said {
  type?: WhatsOnCard['type'];
  /** The names of the community and of its creator, and the address by which people know them. */
  hosts: (string | null)[];
  others?: (string | null)[];
  /** Of the community. */
  niche: NicheKey;
}
type Search = (said: Said) => boolean;

const given = (texts: (string | null)[]) => texts.filter((text) => text !== null);

const NAMES_OF_TYPE: { [T in WhatsOnCard['type']]?: string[] } = {
  classes: ['class', 'classes', 'course', 'courses', 'क्लास', 'क्लासें', 'कोर्स'],
  events: ['event', 'events', 'workshop', 'workshops', 'इवेंट', 'वर्कशॉप'],
  jobs: ['job', 'jobs', 'naukri', 'जॉब', 'नौकरी'],
  trips: ['trip', 'trips', 'ट्रिप'],
};

/** "yoga class" asks a class for "yoga" alone, and "class" for nothing more. */
function wordsFor(type: Said['type'], q: string) {
  const names = (type && NAMES_OF_TYPE[type]) ?? [];
  return q.split(/\s+/).filter((word) => !names.includes(word.toLowerCase()));
}

/** Every word somewhere in the texts. */
const asTyped =
  (q: string): Search =>
  ({ type, hosts, others = [] }) =>
    isFound(wordsFor(type, q).join(' '), { names: given([...others, ...hosts]), description: null });

/** Whose names, title and topic sound like every word: मीरा is Meera. */
const byEar =
  (q: string): Search =>
  ({ type, hosts, others = [], niche }) =>
    wordsFor(type, q).every((word) =>
      isFoundByEar(word, {
        names: given([...others, ...hosts]),
        topic: TOPIC_WORDS[niche],
        description: null,
      }),
    );

/** A job may be in several. */
const citiesOf = ({ where }: WhatsOnCard) => where.city?.split(', ') ?? [];

const isIn = (where: string, cities: string[]) =>
  cities.some((city) => isSameCity(cityNamed(where.replace(/^city:/, '')), city));

function isThisWeekend({ startsAt }: WhatsOnCard) {
  const untilSunday = (7 - weekdayOf(indiaDate())) % 7;
  const ahead = startsAt ? dayGap(startsAt) : -1;
  return ahead >= 0 && (ahead === untilSunday || ahead === untilSunday - 1);
}

function partOfDay({ startsAt }: WhatsOnCard) {
  if (!startsAt) return null;
  const hour = Number(indiaMoment(startsAt).slice(11, 13));
  return hour < 12 ? 'morning' : hour < 17 ? 'afternoon' : 'evening';
}

function matches(card: WhatsOnCard, asked: Omit<FeedParameters, 'limit'>) {
  const { when = 'all', time = 'any', type = 'all', topic, where = 'anywhere', price = 'any' } = asked;
  const isFree = card.price.free && card.access.free;
  return (
    (type === 'all' || card.type === type) &&
    (when === 'all' || (when === 'weekend' ? isThisWeekend(card) : groupOf(card) === when)) &&
    (time === 'any' || partOfDay(card) === time) &&
    (!topic || topic.split(',').includes(card.community.niche)) &&
    (where === 'anywhere' ||
      (where === 'online' ? card.where.mode !== 'in_person' : isIn(where, citiesOf(card)))) &&
    { any: true, free: isFree, paid: !isFree, free_to_try: card.price.freeToTry }[price]
  );
}

function saidBy(card: WhatsOnCard): Said {
  const { type, title, subtitle, community, creator, where } = card;
  return {
    type,
    niche: community.niche,
    hosts: [community.name, creator.name, creator.handle],
    others: [title, subtitle, where.venue, ...citiesOf(card).flatMap(namesOfCity)],
  };
}

const communitiesFor = (world: World, me: Person, search: Search) =>
  world.communities
    .filter((community) => isListedFor(community, me))
    .filter(({ name, handle, niche, creatorId }) => {
      const creator = personBy(world, creatorId);
      const hosts = [name, creator.displayName, creator.handle];
      return search({ hosts, others: [handle], niche: niche ?? 'other' });
    })
    .map((community): WhatsOnCommunityHit => {
      const {
        creator,
        community: { city: _city, price: _price, ...own },
      } = hostsOf({ world, community, me });
      const { memberCount, memberCountHidden = false } = summaryOf(world, community);
      const { verified } = personBy(world, creator.id);
      return {
        ...own,
        memberCount: memberCountHidden ? null : memberCount,
        memberCountHidden,
        creator: { name: creator.name, avatarKey: creator.avatarKey, verified },
      };
    });

const countIn = (text: string | undefined, usual: number) =>
  Math.min(50, Math.max(1, Math.trunc(Number(text)) || usual));

on('GET /v1/whats-on', ({ world, me, query }) => {
  const q = query.q?.trim() ?? '';
  const cards = cardsFor(world, me).filter((card) => (q || isTold(card)) && matches(card, query));
  const foundBy = (search: Search) => ({
    all: cards.filter((card) => search(saidBy(card))),
    communities: communitiesFor(world, me, search),
  });
  const found = foundBy(asTyped(q));
  const isNothing = q !== '' && found.all.length + found.communities.length === 0;
  const { all, communities } = isNothing ? foundBy(byEar(q)) : found;
  const from = Math.max(0, Math.trunc(Number(query.cursor)) || 0);
  const to = from + countIn(query.limit, 20);
  return {
    groups: byDay(all.slice(from, to), all),
    total: all.length,
    nextCursor: to < all.length ? String(to) : null,
    ...prefsOf(me),
    ...(q && { communities }),
  };
});

on('GET /v1/whats-on/coming-up', ({ world, me, query }) => {
  const { topics } = prefsOf(me);
  const rank = ({ community }: WhatsOnCard) =>
    community.joined ? 0 : topics.includes(community.niche) ? 1 : 2;
  const all = cardsFor(world, me).filter(
    ({ type, locked, live, startsAt, creator, seats }) =>
      type !== 'talk' &&
      !locked &&
      creator.id !== me.id &&
      (live || (seats?.left !== 0 && startsAt && Date.parse(startsAt) > Date.now())),
  );
  const items = inOrder(all.toSorted((a, b) => rank(a) - rank(b)).slice(0, countIn(query.limit, 5)));
  const basis = items.some(({ community }) => community.joined)
    ? 'communities'
    : topics.length > 0
      ? 'topics'
      : 'soonest';
  return { items, total: all.length, basis };
});

on('GET /v1/whats-on/live-now', ({ world, me }) => ({
  items: cardsFor(world, me).filter(({ live }) => live),
}));

on('GET /v1/whats-on/cities', ({ world, me, query }) => {
  const saved = prefsOf(me).city;
  const visited = cardsFor(world, me).flatMap(citiesOf);
  const q = foldText(query.q?.trim() ?? '');
  const fits = (city: string) =>
    namesOfCity(city).some((name) => foldText(name).startsWith(q)) || heardAt(city, q) === 0;
  const spellings = Map.groupBy([...visited, ...(q ? CITIES : POPULAR), ...(saved ? [saved] : [])], foldText);
  const cities = [...spellings.values()]
    .flatMap(([name]) => name ?? [])
    .filter(fits)
    .map((name) => ({ name, count: visited.filter((city) => isSameCity(city, name)).length }));
  return { popular: POPULAR.filter(fits), cities: cities.toSorted((a, b) => b.count - a.count), saved };
});

on('GET /v1/me/whats-on-prefs', ({ me }) => prefsOf(me));

on('PUT /v1/me/whats-on-prefs', ({ me, body }) => {
  if (!Array.isArray(body?.topics)) refuse(422, 'validation.failed', 'Something went wrong');
  const city = body.city ? cityNamed(checkText(body, 'city', { max: 80 })) : null;
  return Object.assign(prefsOf(me), { city, topics: [...new Set(body.topics)] });
});
