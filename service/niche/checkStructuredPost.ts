/*
 * Checks a structured post field by field according to its type and refuses the request at the
 * first thing that does not fit. checkStructuredPost settles the type and then hands the fields to
 * small helpers for lists, lines, notes and amounts. Nothing is returned or changed: a post that
 * gets through goes on as it came.
 */
import type { StructuredPayload } from '@/contract/structuredPosts';

import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { refuseFields } from '../frame/Refusal';
import { SIGNS } from './horoscope';

const TYPES = ['recipe', 'itinerary', 'activity', 'review', 'fix', 'photo', 'look', 'horoscope'] as const;

/**
 * The declared type proves nothing about what was sent, so the list is tested before its length is
 * read or anyone loops over it.
 */
function checkList<Entry>(list: Entry[], field: string, maximum: number) {
  if (!Array.isArray(list)) refuseFields({ path: [field], code: 'invalid_type', expected: 'array' });
  // The maximum itself is still allowed: 40 ingredients pass, 41 do not.
  if (list.length > maximum) refuseFields({ path: [field], code: 'too_big', origin: 'array', maximum });
  return list;
}

function checkLines(lines: string[], field: string, maximum: number, max: number) {
  // checkText reads a field of an object, so each line is wrapped under the name of its list, and
  // a refusal can point to that list.
  for (const line of checkList(lines, field, maximum)) checkText({ [field]: line }, field, { max });
}

/** Fields that may be null, each with the most characters that it takes. */
function checkNotes(post: Record<string, unknown>, limits: Record<string, number>) {
  // Null and a missing field both pass. An empty text passes too, because min is 0.
  for (const [field, max] of Object.entries(limits))
    if ((post[field] ?? null) !== null) checkText(post, field, { min: 0, max });
}

function checkAmounts(post: Record<string, unknown>, ...fields: string[]) {
  for (const field of fields) {
    // A missing or null amount counts as 0. Fractions are fine here: 2.5 passes, -1 and "20" are
    // refused.
    const amount = post[field] ?? 0;
    if (typeof amount !== 'number' || amount < 0)
      refuseFields({ path: [field], code: 'invalid_type', expected: 'number' });
  }
}

/** Refuses what no form could have written. */
export function checkStructuredPost(post: StructuredPayload) {
  // Has to come before the switch, which has no default: an unknown type would otherwise run
  // through it without any check.
  checkOneOf(post, 'type', TYPES);
  switch (post.type) {
    case 'recipe':
      checkText(post, 'title', { max: 120 });
      checkAmounts(post, 'minutes', 'serves', 'proteinGrams', 'kcal');
      checkLines(post.ingredients, 'ingredients', 40, 120);
      checkLines(post.steps, 'steps', 30, 500);
      return;
    case 'itinerary':
      checkText(post, 'title', { max: 120 });
      checkNotes(post, { bestSeason: 60, region: 40 });
      // Money is held to whole paise, unlike the amounts in a recipe.
      if ((post.budgetPaise ?? null) !== null) checkWhole(post, 'budgetPaise');
      // Limits apply on two levels: 60 days, and 150 stops of up to 300 characters on each. A day
      // that is null gives undefined stops, which checkList refuses as a wrong type instead of
      // failing on the access.
      for (const day of checkList(post.days, 'days', 60)) checkLines(day?.stops, 'stops', 150, 300);
      return;
    case 'activity':
      checkText(post, 'title', { max: 120 });
      checkAmounts(post, 'minutes');
      checkNotes(post, { ageBand: 30, builds: 40, safety: 200 });
      for (const material of checkList(post.materials, 'materials', 12))
        checkText(material, 'name', { max: 160 });
      for (const step of checkList(post.steps, 'steps', 12)) checkText(step, 'text', { max: 400 });
      return;
    case 'review':
      checkText(post, 'title', { max: 120 });
      checkNotes(post, { testedOn: 80, summary: 300, priceNote: 200 });
      for (const verdict of checkList(post.verdicts, 'verdicts', 8)) {
        checkText(verdict, 'tool', { max: 40 });
        checkOneOf(verdict, 'verdict', ['pick', 'good', 'ok', 'skip']);
      }
      return;
    case 'fix':
      checkText(post, 'prompt', { max: 2000 });
      checkNotes(post, { why: 500, forMessageId: 100 });
      return;
    case 'photo':
      checkNotes(post, { caption: 2000 });
      return;
    case 'look':
      checkText(post, 'title', { min: 0 });
      checkText(post, 'imageAssetId');
      for (const tag of checkList(post.tags, 'tags', 40)) {
        checkText(tag, 'product', { min: 0 });
        // A tag's place is given in shares, so both edges, 0 and 1, are allowed and 1.2 is
        // refused. One bad coordinate is enough to refuse the post.
        if (![tag.x, tag.y].every((share) => typeof share === 'number' && share >= 0 && share <= 1))
          refuseFields({ path: ['tags'], code: 'invalid_type', expected: 'number' });
      }
      return;
    case 'horoscope':
      // The pattern alone would let 2026-13-01 through; Date.parse gives NaN for it.
      if (!/^\d{4}-\d\d-\d\d$/.test(post.date) || Number.isNaN(Date.parse(post.date)))
        refuseFields({ path: ['date'], code: 'invalid_format', message: 'Invalid date' });
      // 'day' is not accepted here: a post for a single day leaves the period out, and the
      // horoscope route reads a missing one as 'day'.
      if (post.period) checkOneOf(post, 'period', ['week', 'month']);
      // Goes by the list of signs and not by the keys sent, so none is passed over; a sign without
      // words may be empty.
      for (const sign of SIGNS) checkText(post.variants, sign, { min: 0 });
  }
}
