/*
 * Decides which route, parameters and icon stand for each kind of thing a niche can make.
 * KIND_TARGETS holds the plain answer, targetOf lets a niche replace it or add parameters, and
 * leadKinds runs a preset's kinds through that in the preset's order. The remaining functions
 * search what leadKinds returns. Nothing here navigates: routes keep their `[id]` placeholder
 * until a caller supplies the community.
 */
import type { NicheKey } from '@/contract/niche';
import type { IconName } from '@/kit/icons/glyphNames';

import { type CreateKind, PLACE_CREATE_KINDS } from '../niche/CreateKind';
import type { HubPlaceKey } from '../niche/HubPlaceKey';
import type { NichePreset } from '../niche/NichePreset';
import { createKinds, inCommunity, type MenuKind } from './createKinds';

export interface CreateTarget {
  to: string;
  params?: Record<string, string>;
  icon?: IconName;
}

/**
 * A niche lists only the kinds in which it differs, so both levels of a lookup may come back
 * undefined.
 */
type ByNiche<Value> = Partial<Record<NicheKey, Partial<Record<CreateKind, Value>>>>;

/**
 * One route serves all these kinds, and `kind` fills its `[kind]` segment: 'recipe' leads to
 * growth/compose/recipe.
 */
const compose = (kind: string, icon: IconName) => ({
  to: `${inCommunity}/growth/compose/[kind]`,
  params: { kind },
  icon,
});
/**
 * This route has no `[kind]` segment, so here `kind` reaches the page as a search parameter.
 */
const alert = (kind: string, icon: IconName) => ({ to: `${inCommunity}/alerts/new`, params: { kind }, icon });
const pickGroup = { pickGroup: '1' };

/**
 * Also serves as a mark: useNicheCreateItems compares a target's `to` with it to decide whether to
 * add a title.
 */
export const ONE_ROUTE = createKinds.call.route;
/** From the niche's menu, a single class is set up in the form of online events. */
export const ONLINE_ROUTE = `${inCommunity}/sessions/new`;
/**
 * Carries no icon, because useNicheCreateItems looks icons up by kind and not in the target it
 * opens.
 */
export const LIVE_EVENT_TARGET: CreateTarget = { to: createKinds.event.route, params: { kind: 'online' } };

/**
 * A full Record makes the type checker ask for an entry here whenever CreateKind grows.
 */
export const KIND_TARGETS: Record<CreateKind, CreateTarget> = {
  post: { to: createKinds.post.route, params: pickGroup, icon: 'type' },
  poll: { to: createKinds.poll.route, params: pickGroup, icon: 'bar-chart-2' },
  reel: { to: createKinds.reel.route, icon: 'film' },
  course: { to: createKinds.course.route, icon: 'book' },
  program: { to: createKinds.program.route, icon: 'list' },
  checkin: { to: `${inCommunity}/programs/checkins`, icon: 'check-circle' },
  live: { to: createKinds.live.route, icon: 'video' },
  challenge: { to: createKinds.challenge.route, icon: 'zap' },
  giveaway: { to: createKinds.giveaway.route, icon: 'gift' },
  event: { to: createKinds.event.route, icon: 'calendar' },
  product: { to: createKinds.product.route, icon: 'shopping-bag' },
  call: { to: ONE_ROUTE, icon: 'phone' },
  mto: { to: `${inCommunity}/made-to-order/edit`, icon: 'edit-3' },
  batch: { to: createKinds.batch.route, icon: 'users' },
  recipe: compose('recipe', 'pot'),
  itinerary: compose('itinerary', 'map'),
  activity: compose('activity', 'smile'),
  review: compose('review', 'star'),
  look: compose('look', 'image'),
  horoscope: compose('horoscope', 'sun'),
  market_note: alert('market_note', 'trending-up'),
  job_alert: alert('job_alert', 'briefcase'),
  deal: alert('deal', 'tag'),
  stream_alert: { to: `${inCommunity}/streams/new`, icon: 'radio' },
  quiz: { to: `${inCommunity}/quiz/new`, icon: 'help-circle' },
  word: { to: `${inCommunity}/word/new`, icon: 'type' },
  test: { to: `${inCommunity}/tests/new`, icon: 'clipboard' },
  task: { to: `${inCommunity}/tasks/new`, icon: 'check-square' },
  tournament: { to: `${inCommunity}/tournaments/new`, icon: 'award' },
  consult: { to: `${inCommunity}/consult/setup`, icon: 'message-circle' },
  pick: { to: `${inCommunity}/market/manage/picks`, icon: 'pick' },
  live_class: { to: ONLINE_ROUTE, icon: 'video' },
};

/** Niches with a form of their own for a kind. */
const NICHE_TARGETS: ByNiche<CreateTarget> = {
  beauty: { program: { to: `${inCommunity}/routine/new` } },
  health_nutrition: { program: { to: `${inCommunity}/diet-plan/new` } },
  parenting_kids: { batch: { to: `${inCommunity}/kids-class/new` } },
};

/**
 * Three niches share this one object; targetOf copies it into a new one and leaves it unchanged.
 */
const workshop = { event: { kind: 'workshop' } };
const NICHE_TARGET_PARAMS: ByNiche<Record<string, string>> = {
  travel: { event: { kind: 'trip' } },
  wellness: { event: { kind: 'trip' } },
  sports: { event: { kind: 'camp' } },
  music_dance: { event: { kind: 'show' } },
  cooking: workshop,
  arts_crafts: workshop,
  ai_tools: workshop,
};

/**
 * These win over the icons in KIND_TARGETS. A niche's own form gets its icon here too: the beauty
 * program has none in its target, and useNicheCreateItems reads 'sun' from this table.
 */
export const NICHE_KIND_ICONS: ByNiche<IconName> = {
  travel: { event: 'globe' },
  beauty: { program: 'sun' },
  health_nutrition: { program: 'heart' },
  coding_skills: { quiz: 'code' },
  ai_tools: { product: 'file-text' },
};

/** Here people book a seat for a live session. */
const LIVE_AS_EVENT_NICHES: ReadonlySet<NicheKey> = new Set(['wellness', 'cooking', 'parenting_kids']);

/**
 * The first match wins: live as an event, then the niche's own form, then the plain target with
 * extra parameters merged in. For travel, 'event' gives the plain event route with `{ kind: 'trip'
 * }`. A target from NICHE_TARGETS is returned as it is, without the extras.
 */
function targetOf(niche: NicheKey, kind: CreateKind): CreateTarget | undefined {
  if (kind === 'live' && LIVE_AS_EVENT_NICHES.has(niche)) return LIVE_EVENT_TARGET;
  // The annotation admits undefined although the Record promises an entry, so a kind unknown to
  // the table falls through to leadKinds, which drops it.
  const plain: CreateTarget | undefined = KIND_TARGETS[kind];
  const extra = NICHE_TARGET_PARAMS[niche]?.[kind];
  return (
    NICHE_TARGETS[niche]?.[kind] ??
    (plain && extra ? { ...plain, params: { ...plain.params, ...extra } } : plain)
  );
}

/** What a niche's creators make, and where. */
export const leadKinds = ({ niche, createKinds: kinds }: NichePreset) =>
  kinds.flatMap((kind) => {
    const target = targetOf(niche, kind);
    // The empty array removes a kind without a target, and the order of the others stays that of
    // the preset.
    return target ? [{ kind, target }] : [];
  });

/** What the niche's menu offers already needs no second tile. A special kind of event is not the plain one. */
export const isAmongLeads = (preset: NichePreset, kind: MenuKind) =>
  leadKinds(preset).some(
    (lead) =>
      lead.kind === kind &&
      lead.target.to === createKinds[kind].route &&
      lead.target.params?.kind === undefined,
  );

/** Where a niche makes something new for a place. */
export const nicheNewTarget = (preset: NichePreset | undefined, place: HubPlaceKey | undefined) =>
  preset && place && leadKinds(preset).find(({ kind }) => PLACE_CREATE_KINDS[place]?.includes(kind))?.target;
