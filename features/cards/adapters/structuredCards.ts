/*
 * Builds the card of a structured post, with one adapter for each answer of `structureOf`. The
 * caller picks the adapter from `STRUCTURED_CARDS` and passes the post, its community, the strings
 * and the creator. The adapter reads the payload, the body or the alert and returns a spec whose
 * `onOpen` leads to the matching screen or stream. Null means that the needed part is not there,
 * and `HubPost` then falls back to the plain post.
 */
import { router } from 'expo-router';

import type { GroupMessage } from '@/contract/groupMessage';
import { dotted } from '@/core/format/dotted';
import { alertViewOf } from '@/core/posts/alertViewOf';
import { fieldsOf, listOf, numberOf, textOf, textsOf } from '@/core/posts/payloadFields';
import { openInBrowser } from '@/device/links/openInBrowser';
import { level, outcomeText } from '@/core/posts/alertFigures';
import { recipeHref } from '@/features/cards/niche/recipeHref';
import { streamOf } from '@/features/cards/niche/streamOf';
import { wordOf } from '@/features/cards/niche/wordOf';
import type { Strings } from '@/strings/Strings';

import type { HubCardAction } from '../frame/hubBody';
import type { HubCardSpec } from '../frame/HubCardSpec';
import type { HubCreator } from '../kit/useHubCreator';
import { horoscopeOf } from './horoscopeOf';
import { openAlert } from './JobPost';
import type { structureOf } from './postReaders';

interface Given {
  post: GroupMessage;
  communityId: string;
  strings: Strings;
  creator: HubCreator;
}

/** Null for a payload that cannot be read. */
type Adapter = (given: Given) => HubCardSpec | null;

const INGREDIENTS = 4;

/**
 * Drops a row whose value is missing, empty or 0, so a recipe with 0 kcal shows no such figure.
 * Numbers are worded by `level`; texts stay as they are.
 */
const factsOf = (...rows: [label: string, value: string | number | undefined][]) =>
  rows.flatMap(([label, value]) =>
    value ? [{ label, value: typeof value === 'number' ? level(value) : value }] : [],
  );

const openPost = ({ communityId, post }: Given) =>
  router.navigate({
    pathname: '/(app)/community/[id]/groups/[groupId]/post/[messageId]',
    params: { id: communityId, groupId: post.groupId, messageId: post.id },
  });

const itinerary: Adapter = (given) => {
  const plan = fieldsOf(given.post.payload);
  const [title, joinUrl] = [textOf(plan.title), textOf(plan.joinUrl)];
  // Only the title is required, since it is also the card's label. The other fields may be absent.
  if (!title) return null;
  const data = {
    title,
    region: textOf(plan.region),
    days: listOf(plan.days)
      .map(fieldsOf)
      .map((day) => ({ title: textOf(day.title), stops: textsOf(day.stops) })),
    budgetPaise: numberOf(plan.budgetPaise),
    bestSeason: textOf(plan.bestSeason),
    joinUrl,
  };
  // Opens the post's own page, where `HubPost` draws the whole plan in place of this card.
  return { kind: 'itinerary', label: title, onOpen: () => openPost(given), data };
};

const recipe: Adapter = ({ post, communityId, strings }) => {
  const words = strings.hubLinks.recipe;
  const dish = fieldsOf(post.payload);
  const title = textOf(dish.title);
  if (!title) return null;
  // The card lists the first four and counts the rest: six ingredients give four and
  // `moreIngredients` 2, while three give 0 and not -1.
  const ingredients = textsOf(dish.ingredients);
  const onOpen = () => router.push(recipeHref(communityId, post));
  const data = {
    kicker: words.kicker,
    title,
    line: dotted(...textsOf(dish.tags)),
    stats: factsOf(
      [words.minutes, numberOf(dish.minutes)],
      [words.serves, numberOf(dish.serves)],
      [words.kcal, numberOf(dish.kcal)],
    ),
    ingredients: ingredients.slice(0, INGREDIENTS),
    moreIngredients: Math.max(0, ingredients.length - INGREDIENTS),
    action: { title: words.open, icon: 'utensils', onPress: onOpen } satisfies HubCardAction,
  };
  return { kind: 'recipe', label: title, onOpen, data };
};

const horoscope: Adapter = ({ post, communityId, strings }) => {
  const data = horoscopeOf(post.payload);
  const onOpen = () =>
    router.push({ pathname: '/(app)/community/[id]/horoscope', params: { id: communityId } });
  // `horoscopeOf` answers null for a payload without a valid date, and `&&` passes that null on as
  // "no card".
  return data && { kind: 'horoscope', label: strings.offers.hubV7B.horoscope.word, onOpen, data };
};

const stream: Adapter = ({ post, strings, creator }) => {
  const words = strings.hubLinks.stream;
  const read = streamOf(post);
  if (!read) return null;
  const { title, url } = read;
  // Leads straight to the stream in the browser, not to the post; the button and the card share
  // this handler.
  const onOpen = () => void openInBrowser(url);
  const action: HubCardAction = { title: words.watch, icon: 'play', onPress: onOpen };
  const data = {
    kicker: words.kicker,
    title,
    line: creator.name,
    host: creator.name,
    photo: creator.photo,
    action,
  };
  // A stream may come without a title, and the label then falls back to the kicker.
  return { kind: 'streamAlert', label: title || words.kicker, onOpen, data };
};

/**
 * Reads the body, because `structureOf` says "word" only for a post that has no payload.
 */
const word: Adapter = (given) => {
  const { kicker, example } = given.strings.hubLinks.word;
  const read = wordOf(given.post.body);
  if (!read) return null;
  const data = { ...read, kicker, exampleLabel: example };
  return { kind: 'wordOfDay', label: read.word, onOpen: () => openPost(given), data };
};

const marketNote: Adapter = ({ post, communityId, strings }) => {
  const hubLinks = strings.hubLinks;
  const alertPosts = strings.alertPosts;
  const words = hubLinks.note;
  // The empty object lets a post without an alert view be destructured; `note` is then undefined
  // and the adapter answers null.
  const { marketNote: note, outcome, state } = alertViewOf(post) ?? {};
  if (!note) return null;
  const onOpen = () => openAlert(communityId, post.id);
  // An education-only note leaves its view out of the kicker, and a closed one adds the word for
  // that. The result row disappears while there is no outcome.
  const data = {
    kicker: dotted(
      words.kicker,
      note.educationOnly ? null : alertPosts.views[note.view],
      state === 'closed' && hubLinks.closed,
    ),
    title: note.instrument,
    line: note.rationale,
    facts: factsOf(
      [words.entry, note.levels.entry],
      [words.target, note.levels.target],
      [words.stopLoss, note.levels.stopLoss],
      [words.horizon, alertPosts.horizons[note.horizon]],
      [words.result, outcome && outcomeText(alertPosts, outcome)],
    ),
    note: note.label ?? words.notAdvice,
    action: { title: words.read, onPress: onOpen },
  };
  return { kind: 'marketNote', label: note.instrument, onOpen, data };
};

/**
 * The `satisfies` check makes a new answer of `structureOf` a type error until it has an adapter
 * here, so the caller's lookup finds one for each structure.
 */
export const STRUCTURED_CARDS = {
  itinerary,
  recipe,
  horoscope,
  stream,
  word,
  market_note: marketNote,
} satisfies Record<NonNullable<ReturnType<typeof structureOf>>, Adapter>;
