/*
 * Turns the form's texts into the typed payload of one kind of post, and tells what a post still
 * lacks. payloadOf trims, parses and splits but never refuses a form; missingIn then looks at the
 * finished payload, so blank lines and spaces do not count as content. The line parsers fall back
 * to the whole line when they find no structure in it.
 */
import type { ActivityMaterial, ActivityStep, StructuredPayload, TripDay } from '@/contract/structuredPosts';
import { typedPaise } from '@/core/format/money';

import { writtenRecipe } from '../../recipe/writtenRecipe';
import { linesOf } from '../linesOf';
import { verdictRows } from '../verdicts';
import type { ComposeForm, ComposeKind } from './composeForm';

const orNull = (text: string) => text.trim() || null;

/** "45 g" is 45. */
function numberIn(text: string) {
  // An empty text has to become NaN first, since Number('') is 0 and would pass for a typed zero.
  // "1,200" gives 1200, and "1.2.3" gives null.
  const number = Number(text.replace(/[^\d.]/g, '') || Number.NaN);
  return Number.isFinite(number) ? number : null;
}

const partsOf = (text: string, between: RegExp) =>
  text
    .split(between)
    .map((part) => part.trim())
    .filter(Boolean);

/** Each tag once, however it is spelled. */
const tagList = (text: string) =>
  partsOf(text, /[,#·\n]/).filter(
    (tag, at, tags) => tags.findIndex((other) => other.toLowerCase() === tag.toLowerCase()) === at,
  );

/** "Paper - old newspaper will do". The dash of "2 - 3 sheets" is a range. */
export function splitNote(line: string): ActivityMaterial {
  // A dash splits only with spaces around it and without a number on both sides: "Paper - 2
  // sheets" gives a note, "2 - 3 half-cups" stays whole. Without a match, name is the line itself.
  const [, name = line, note] = /^(.+?)\s+(?:[·—]|(?<!\d\s+)[-–]|[-–](?!\s+\d))\s+(.+)$/.exec(line) ?? [];
  return { name, ...(note && { note }) };
}

/** "Day 1: Arrival: Leh, Shanti Stupa". A day's number is its place in the list; "Day 3-4" says more, and stays. */
export function dayOf(line: string): TripDay {
  const text = line.replace(/^(?:day|दिन)\s*\d+\s*(?:[:.·]|[–—-](?!\s*\d))\s*/i, '');
  // A title ends at a colon that is followed by a space or the end, so the one in "Bus at 10:30"
  // makes none.
  const [, title, route = text] = /^([^,]+?):(?:\s+|$)(.*)$/.exec(text) ?? [];
  // A comma before a digit does not separate, which keeps "5,359 m" in one stop.
  const stops = partsOf(route, /,(?!\d)|[·→]|->/);
  // A line with neither title nor stops, such as "Day 2:", becomes its own title, so the day is
  // not left blank.
  return title || !stops.length ? { title: title ?? line, stops } : { stops };
}

export const activityStepOf = (line: string): ActivityStep => {
  const { name, ...note } = splitNote(line);
  return { text: name, ...note };
};

export function payloadOf(type: ComposeKind, form: ComposeForm, forMessageId?: string): StructuredPayload {
  const title = form.title.trim();
  // Zero minutes count as not given, as zero serves do below; protein and kcal may be 0.
  const minutes = numberIn(form.minutes) || null;
  const steps = linesOf(form.steps);
  switch (type) {
    case 'recipe':
      return {
        type,
        ...writtenRecipe(form),
        minutes,
        serves: numberIn(form.serves) || null,
        proteinGrams: numberIn(form.protein),
        diet: form.diet,
        kcal: numberIn(form.kcal),
        meal: form.meal,
        tags: tagList(form.tags),
      };
    case 'itinerary':
      return {
        type,
        title,
        budgetPaise: typedPaise(form.budget),
        bestSeason: orNull(form.season),
        region: orNull(form.region),
        days: linesOf(form.days.join('\n')).map(dayOf),
        joinUrl: null,
      };
    case 'activity':
      return {
        type,
        title,
        ageBand: orNull(form.age),
        minutes,
        builds: orNull(form.builds),
        materials: linesOf(form.materials).map(splitNote),
        steps: steps.map(activityStepOf),
        safety: orNull(form.note),
      };
    case 'review':
      return {
        type,
        title,
        testedOn: form.season.trim(),
        summary: orNull(form.caption),
        verdicts: verdictRows(form.steps),
        priceNote: orNull(form.note),
      };
    // The prompt is trimmed as a whole and not taken from steps, so blank lines inside it stay.
    case 'fix':
      return {
        type,
        prompt: form.steps.trim(),
        why: orNull(form.caption),
        forMessageId: forMessageId || null,
      };
    default:
      return { type, caption: orNull(form.caption) };
  }
}

/** What a post cannot go out without. */
export function missingIn(post: StructuredPayload, photos: number) {
  // The first gap found is returned, so an activity without title and steps gives 'title' until
  // that is filled in.
  if ('title' in post && !post.title) return 'title';
  if (post.type === 'activity' && !post.steps.length) return 'steps';
  // Either steps or ingredients are enough for a recipe.
  if (post.type === 'recipe' && !post.steps.length && !post.ingredients.length) return 'steps';
  if (post.type === 'itinerary' && !post.days.length) return 'days';
  if (post.type === 'review' && !post.verdicts.length) return 'verdicts';
  if (post.type === 'fix' && !post.prompt) return 'prompt';
  return post.type === 'photo' && !photos ? 'photo' : null;
}
