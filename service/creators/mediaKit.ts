/*
 * Keeps what a creator tells brands about rates and audience, and shows it to the creator and on
 * an open page. What is typed is stored per person; city aside, the other figures are worked out
 * in kitView at each reading, from one of the communities they run. A change passes through a
 * table of checks, one for each field, before anything is stored.
 */
import type { LocaleCode } from '@/contract/account';
import type { AudienceShare, KitFormat, MediaKit, MediaKitChange } from '@/contract/brands';
import { activeWeeklyPercent } from '../communities/activeWeekly';
import { checkText, checkWhole } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { languageOf } from '../frame/languageOf';
import { on, onOpen } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { WEB_URL } from '../frame/webUrl';
import { isOut, reelsOf } from '../video/storedReels';
import { communityBy, personBy } from '../world/access';
import { type Person, shownCityOf } from '../world/Person';
import { personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { runBy } from './profile';

/**
 * Leaves out what kitView works out, so that none of it can be stored and go stale. The city comes
 * back as optional because a missing one and null mean different things.
 */
interface StoredKit extends Omit<
  MediaKit,
  'city' | 'activeWeeklyPercent' | 'reelViewsMonthly' | 'topLanguage' | 'enquiryUrl' | 'shareText'
> {
  /** As typed for brands; until then the one that the profile shows. */
  city?: string | null;
}

const meerasKit: Partial<StoredKit> = {
  pitchLine: 'Nashik’s early runners listen to me.',
  fromPaise: 800_000,
  replyTimeLabel: 'Replies within a day',
  formats: [
    {
      kind: 'reel',
      title: 'A reel from the Sunday run',
      fromPaise: 1_500_000,
      terms: 'One round of changes',
    },
    { kind: 'other', title: 'A post in the club’s channel', fromPaise: 800_000, terms: null },
  ],
  brands: [{ name: 'Trailmart' }, { name: 'Stride Sports Club' }],
  audience: {
    ageBands: [
      { label: '18 to 24', percent: 28 },
      { label: '25 to 34', percent: 46 },
      { label: '35 to 44', percent: 19 },
    ],
    topCities: [
      { label: 'Nashik', percent: 71 },
      { label: 'Pune', percent: 14 },
    ],
    professions: [{ label: 'Students', percent: 32 }],
  },
};

/**
 * The clone keeps later changes out of the constant above. For everybody else the spread gets
 * false, which adds nothing.
 */
const kitOf = keptFor(({ id }: Person): StoredKit => ({
  pitchLine: null,
  fromPaise: null,
  replyTimeLabel: null,
  languages: 'English, Hindi',
  showMembers: true,
  showEngagement: true,
  formats: [],
  brands: [],
  audience: {},
  ...(id === personId('meera') && structuredClone(meerasKit)),
}));

const LANGUAGES = {
  en: { en: 'English', hi: 'Hindi' },
  hi: { en: 'अंग्रेज़ी', hi: 'हिंदी' },
} satisfies Record<LocaleCode, Record<LocaleCode, string>>;

/** The language that most members use the app in. */
function topLanguageOf(world: World, { members }: StoredCommunity): LocaleCode {
  const hindi = members.filter((member) => personBy(world, member.personId).locale === 'hi').length;
  // More than half is needed: 6 of 10 give Hindi, 5 of 10 stay with English, and so does a
  // community without members.
  return hindi * 2 > members.length ? 'hi' : 'en';
}

const DAYS_30 = 30 * 86_400_000;

/** Of the reels that came out in the last 30 days. */
function reelViewsOf(community: StoredCommunity) {
  const since = new Date(Date.now() - DAYS_30).toISOString();
  // ISO times in UTC sort as text. A reel without a date counts as an empty text, which comes
  // before any date and so falls out.
  const recent = reelsOf(community).filter((reel) => isOut(reel) && (reel.publishedAt ?? '') > since);
  return recent.reduce((sum, { views }) => sum + views, 0);
}

/**
 * For whom the kit is drawn up, and from which community. Without a community kitView chooses one
 * itself.
 */
interface Read {
  /** The reader's. */
  locale: LocaleCode;
  community?: StoredCommunity;
}

function kitView(world: World, person: Person, { locale, community }: Read): MediaKit {
  // The profile's city steps in only while none was ever set. Null is a choice, and the city then
  // stays empty.
  const { city = shownCityOf(person), ...kit } = kitOf(person);
  const running = runBy(world, person);
  // The community asked for comes first, then the first that is listed in search, then simply the
  // first. Who runs none gets null or 0 for the figures below.
  const shown = community ?? running.find(({ listedInSearch }) => listedInSearch) ?? running[0];
  // A creator's own address leads strangers to no community that is kept out of search.
  const handle = shown?.listedInSearch === false ? shown.handle : person.handle;
  // The link needs a handle of the creator's own, even where it is the community's that goes into
  // it.
  return {
    ...kit,
    city,
    activeWeeklyPercent: shown ? activeWeeklyPercent(shown) : null,
    reelViewsMonthly: shown ? reelViewsOf(shown) : 0,
    topLanguage: shown ? LANGUAGES[locale][topLanguageOf(world, shown)] : null,
    enquiryUrl: shown && person.handle ? `${WEB_URL}/${handle}/work-with-me` : null,
    shareText:
      locale === 'hi'
        ? `${person.displayName} के साथ काम करें: रेट और पिछला काम zelmora पर`
        : `Work with ${person.displayName}: rates and past work on zelmora`,
  };
}

/**
 * In paise, so the most is ₹1,00,00,000.
 */
const MOST_PAISE = 1_000_000_000;
const MOST_ROWS = 30;

function listOf<T>(body: object | undefined, field: string, check: (row: object) => T): T[] {
  const rows = (body as Record<string, unknown> | undefined)?.[field];
  if (!Array.isArray(rows) || rows.length > MOST_ROWS)
    return refuseFields({ path: [field], code: 'invalid_type', message: 'Expected a short list' });
  // Object() turns null or a bare number into an object, so the row's own check can refuse it by
  // field and does not break on reading from null.
  return rows.map((row) => check(Object(row) as object));
}

/**
 * Null clears the field and skips the check. A missing field does not count as null and goes to
 * checkText.
 */
const orNull = (body: object, field: string, max: number) =>
  (body as Record<string, unknown>)[field] === null ? null : checkText(body, field, { max });

const checkFormat = (row: object): KitFormat => ({
  kind: checkText(row, 'kind', { max: 40 }),
  title: checkText(row, 'title', { max: 60 }),
  fromPaise: checkWhole(row, 'fromPaise', { max: MOST_PAISE }),
  terms: orNull(row, 'terms', 60),
});

const checkShare = (row: object): AudienceShare => ({
  label: checkText(row, 'label', { max: 60 }),
  percent: checkWhole(row, 'percent', { max: 100 }),
});

const yesOrNo = (body: object, field: string) => (body as Record<string, unknown>)[field] === true;

/**
 * Also the list of what can be changed: a field of the body without an entry here is ignored. The
 * type asks for an entry for each field of MediaKitChange, so a new one cannot be forgotten.
 */
const checks: { [Field in keyof MediaKitChange]-?: (body: MediaKitChange) => StoredKit[Field] } = {
  pitchLine: (body) => orNull(body, 'pitchLine', 160),
  fromPaise: (body) => (body.fromPaise === null ? null : checkWhole(body, 'fromPaise', { max: MOST_PAISE })),
  replyTimeLabel: (body) => orNull(body, 'replyTimeLabel', 60),
  city: (body) => orNull(body, 'city', 60),
  languages: (body) => orNull(body, 'languages', 120),
  showMembers: (body) => yesOrNo(body, 'showMembers'),
  showEngagement: (body) => yesOrNo(body, 'showEngagement'),
  formats: (body) => listOf(body, 'formats', checkFormat),
  brands: (body) => listOf(body, 'brands', (row) => ({ name: checkText(row, 'name', { max: 60 }) })),
  // The audience is replaced as a whole. If only topCities is sent, the age bands and professions
  // become empty lists.
  audience: ({ audience }) => ({
    ageBands: listOf({ rows: audience?.ageBands ?? [] }, 'rows', checkShare),
    topCities: listOf({ rows: audience?.topCities ?? [] }, 'rows', checkShare),
    professions: listOf({ rows: audience?.professions ?? [] }, 'rows', checkShare),
  }),
};

on('GET /v1/me/media-kit', ({ world, me }) => kitView(world, me, { locale: me.locale }));

on('PATCH /v1/me/media-kit', ({ world, me, body }) => {
  // Fields that were not sent are skipped and keep their value, whereas null goes to its check.
  // All checks run before the assignment below, so one bad field leaves the kit as it was.
  const change = Object.entries(checks).flatMap(([field, check]) =>
    body[field as keyof MediaKitChange] === undefined ? [] : [[field, check(body)] as const],
  );
  Object.assign(kitOf(me), Object.fromEntries(change));
  return kitView(world, me, { locale: me.locale });
});

onOpen('GET /v1/communities/{communityId}/work-with-me', ({ world, me, path, headers }) => {
  const community = communityBy(world, path.communityId);
  const creator = personBy(world, community.creatorId);
  const { displayName, avatarKey } = creator;
  // A reader who is not signed in gets the language from the request's headers. Passing the
  // community ties the figures to this one, even if the creator has another that is listed in
  // search.
  const kit = kitView(world, creator, { locale: me?.locale ?? languageOf(headers), community });
  // Hides the activity from strangers when the creator switched it off. Their own view above still
  // has it.
  return {
    ...kit,
    activeWeeklyPercent: kit.showEngagement ? kit.activeWeeklyPercent : null,
    creator: { displayName, avatarKey },
  };
});
