/*
 * Changes a community's settings. The route asks for the right to manage, runs the check in CHECKS
 * for each field that was sent, and writes all results at once, followed by an entry in the audit.
 * A check returns the value to store, which may differ from what was sent, or refuses the request.
 * Checks that depend on the present state, for the name and the pictures, compare with the view
 * taken before the change.
 */
import type { Community, CommunityChange } from '@/contract/community';
import type { HueKey } from '@/contract/hue';
import type { HomeWidgetKind, NicheKey } from '@/contract/niche';
import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { mustBeOwnName } from '../people/mustBeOwnName';
import { isClock } from '../people/quietHours';
import { assetBy, isPublic } from '../uploads/storedAssets';
import { mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { audit } from './audit';
import { communityView } from './communities';

/**
 * The Record makes TypeScript ask for each key of the contract's type, so a new hue, niche or
 * widget doesn't compile until it is listed here. A plain array could miss one unnoticed.
 */
const keysOf = <Key extends string>(table: Record<Key, true>) => Object.keys(table) as Key[];

const HUES = keysOf<HueKey>({
  blue: true,
  sky: true,
  teal: true,
  green: true,
  gold: true,
  orange: true,
  mocha: true,
  crimson: true,
  pink: true,
  purple: true,
  graphite: true,
  fuchsia: true,
});

const NICHES = keysOf<NicheKey>({
  trading_finance: true,
  exam_prep: true,
  fitness: true,
  careers: true,
  wellness: true,
  cooking: true,
  travel: true,
  lifestyle_fashion: true,
  gadgets_tech: true,
  other: true,
  spiritual_astrology: true,
  music_dance: true,
  languages: true,
  coding_skills: true,
  parenting_kids: true,
  beauty: true,
  arts_crafts: true,
  business: true,
  gaming: true,
  sports: true,
  health_nutrition: true,
  ai_tools: true,
});

const WIDGETS = keysOf<HomeWidgetKind | 'none'>({
  none: true,
  market_status: true,
  exam_countdown: true,
  today_workout: true,
  job_alerts: true,
  next_live: true,
  todays_recipe: true,
  next_trip: true,
  shop_the_look: true,
  deal_of_day: true,
  course: true,
  horoscope: true,
  next_class: true,
  word_of_day: true,
  cohort_week: true,
  age_activity: true,
  routine: true,
  workshop: true,
  application: true,
  scrim: true,
  batch_attendance: true,
  meal_plan: true,
});

export const checkNiche = (sent: object) => checkOneOf(sent, 'niche', NICHES);

const wrong = (field: string): never => refuseFields({ path: [field], code: 'invalid_value' });

/**
 * Null clears the field, and a text that is empty after the check is stored as null too, so there
 * is one way to say that nothing is there.
 */
const optional =
  (field: 'description' | 'rules' | 'welcomeMessage', max: number) => (sent: CommunityChange) =>
    sent[field] === null ? null : checkText(sent, field, { min: 0, max }) || null;

const yesOrNo = (field: 'listedInSearch' | 'memberCountHidden') => (sent: CommunityChange) =>
  typeof sent[field] === 'boolean' ? sent[field] : wrong(field);

/** Pictures that stand there already, that one has uploaded oneself, or that everybody may see. */
const picture =
  (field: 'avatarKey' | 'coverKey') =>
  (sent: CommunityChange, { world, me, now }: Asked) => {
    const key = sent[field];
    // The key that is there already passes without a look at the asset, so a form can send back a
    // picture that somebody else uploaded.
    if (key === null || key === now[field]) return key;
    const asset = assetBy(world, checkText(sent, field));
    // A key without an asset is refused in the same way as a picture that is someone else's and
    // not public.
    return asset && (asset.ownerId === me.id || isPublic(asset)) ? key : wrong(field);
  };

function quietHours({ quietHours: asked }: CommunityChange) {
  if (asked === null) return null;
  const { start = '', end = '' } = asked ?? {};
  // Whatever time zone was sent is dropped: the hours are always kept as Indian time.
  return isClock(start) && isClock(end) ? { start, end, tz: 'Asia/Kolkata' } : wrong('quietHours');
}

interface Asked {
  world: World;
  me: Person;
  /**
   * The community as it was before this change.
   */
  now: Community;
}

/**
 * The type asks for a check for every field that can be changed. The keys are also the list of
 * what the route reads from the body, so anything else that is sent has no effect.
 */
const CHECKS: { [Field in keyof CommunityChange]-?: (sent: CommunityChange, asked: Asked) => unknown } = {
  name: (sent, { now }) => {
    const name = checkText(sent, 'name', { min: 2, max: 60 });
    // A name that stays is not checked again, so a community can save its settings under a name
    // that would be refused today.
    if (name !== now.name) mustBeOwnName(name);
    return name;
  },
  description: optional('description', 2000),
  niche: checkNiche,
  rules: optional('rules', 10_000),
  welcomeMessage: optional('welcomeMessage', 2000),
  theme: (sent) => checkOneOf(sent, 'theme', HUES),
  listedInSearch: yesOrNo('listedInSearch'),
  memberCountHidden: yesOrNo('memberCountHidden'),
  avatarKey: picture('avatarKey'),
  coverKey: picture('coverKey'),
  quietHours,
  // Null clears the choice, while “none” is a value of its own and is stored as such.
  homeWidget: (sent) => (sent.homeWidget === null ? null : checkOneOf(sent, 'homeWidget', WIDGETS)),
  // Up to 30 codes of two or three small letters: “en” and “hin” fit, “en-IN” doesn't. An empty
  // list is fine.
  languages: ({ languages }) =>
    Array.isArray(languages) && languages.length <= 30 && languages.every((code) => /^[a-z]{2,3}$/.test(code))
      ? languages
      : wrong('languages'),
  // Null becomes an empty object. What is sent replaces the whole object, as the assignment below
  // does not merge within a field.
  placeShown: ({ placeShown }) =>
    Object.values(placeShown ?? {}).every((shown) => typeof shown === 'boolean')
      ? (placeShown ?? {})
      : wrong('placeShown'),
};

/** Changes what is sent and leaves the rest. Nothing is written unless all of it is right. */
on('PATCH /v1/communities/{communityId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'settings.manage');
  const asked = { world, me, now: communityView(world, community) };
  // Undefined means not sent and leaves the field alone; null counts as sent, as it clears.
  const fields = (Object.keys(CHECKS) as (keyof CommunityChange)[]).filter(
    (field) => body[field] !== undefined,
  );
  // All checks run while the argument is built, before Object.assign touches the community. One
  // that refuses therefore leaves every field as it was.
  Object.assign(community, Object.fromEntries(fields.map((field) => [field, CHECKS[field](body, asked)])));
  // Comes after the write, so the subject is the new name. The entry holds the names of the
  // fields, not their values.
  audit(community, {
    by: me,
    action: 'community.changed',
    target: { kind: 'community', id: community.id },
    subject: community.name,
    metadata: { fields },
  });
  return communityView(world, community);
});
