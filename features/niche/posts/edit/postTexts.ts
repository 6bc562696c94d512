/*
 * Turns a post into flat strings that can be typed in, and the typed strings back into the change
 * to send. textsOf reads the payload by the type of the post and adds the body where it is more
 * than a repeat of the title. changesOf reads the stored post again in the same way, compares, and
 * rewrites just the fields whose text differs. isComplete judges the texts by themselves, so it
 * tells the types apart by which names are present. Reading and writing must mirror each other, or
 * an edit of one line would alter the rest of its list.
 */
import type { GroupMessage, MessageChanges } from '@/contract/groupMessage';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { dealOf, jobAlertOf, marketNoteOf } from '@/core/posts/alertRecords';
import { fieldsOf, listOf, textOf, textsOf as textsIn } from '@/core/posts/payloadFields';
import { isStopBeyond, isUnreadable, parseLevel } from '@/core/posts/typedLevels';
import { SIGNS } from '@/features/cards/niche/signs';
import { dateToField } from '@/kit/dates/fieldDate';
import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';

import { reviewOf } from '../../clinic/reviewOf';
import { lookOf } from '../../look/lookOf';
import { correctedTags, isPiece, pieceLines, piecesIn, piecesOfTags } from '../../look/pieceLines';
import { recipeOf } from '../../recipe/recipeOf';
import { writtenRecipe } from '../../recipe/writtenRecipe';
import { activityStepOf, dayOf, splitNote } from '../form/payloadOf';
import { linesOf } from '../linesOf';
import { verdictLines, verdictRows } from '../verdicts';

/**
 * The role stands first because a job without its first text is not taken for a job. The order
 * also is the one on the page, through TEXT_NAMES.
 */
const JOB = [
  'role',
  'company',
  'location',
  'experience',
  'applyUrl',
  'jobType',
  'salary',
  'deadline',
] as const;

const NOTE = ['instrument', 'view', 'entry', 'target', 'stop', 'rationale'] as const;

/** In the order in which they are shown. */
export const TEXT_NAMES = [
  'title',
  'ageBand',
  ...NOTE,
  'days',
  'ingredients',
  'materials',
  'steps',
  'safety',
  'pieces',
  'product',
  'store',
  ...JOB,
  'testedOn',
  'summary',
  'verdicts',
  'priceNote',
  'url',
  'coupon',
  'endsAt',
  'prompt',
  'why',
  ...SIGNS,
  'body',
] as const;
/**
 * Derived from the list, so a new text is added there. changesOf goes through the same list, and a
 * name that is missing from it would not be sent.
 */
export type TextName = (typeof TEXT_NAMES)[number];

/** The texts of a post that can be corrected. */
export type PostTexts = Partial<Record<TextName, string>>;

/** The texts of a payload that stand there as they were typed. Without the first one it is no such post. */
const TYPED: Partial<Record<string, readonly [TextName, ...TextName[]]>> = {
  topic: ['title'],
  itinerary: ['title'],
  activity: ['title', 'ageBand', 'safety'],
  look: ['title'],
  stream: ['title', 'url'],
  review: ['title', 'testedOn', 'summary', 'priceNote'],
  fix: ['prompt', 'why'],
  job_alert: [...JOB, 'summary'],
  deal: ['product', 'store', 'url', 'coupon', 'endsAt'],
};

/**
 * Blank defaults for writtenRecipe, since an activity has steps but no ingredients among its
 * texts.
 */
const NO_RECIPE = { title: '', ingredients: '', steps: '' };

/** Some cards are plain texts, told apart by their payload. */
export const typeOf = ({ kind, payload }: GroupMessage): string =>
  (kind === 'text' && textOf(payload?.type)) || kind;

/** Once it has its result, its call stays as it was. */
function noteTexts(payload: GroupMessage['payload']): PostTexts {
  const note = marketNoteOf(payload?.marketNote);
  // Without any texts from the payload, the body is all that textsOf offers.
  if (!note || payload?.outcome) return {};
  const { instrument, view, rationale, levels, educationOnly } = note;
  // Left to its default, toLocaleString would round to three decimals, so 0.12345 would come back
  // as 0.123. 1410 is shown as "1,410", which parseLevel reads again.
  const at = (level?: number) => level?.toLocaleString('en-IN', { maximumFractionDigits: 9 }) ?? '';
  const call = { view, entry: at(levels.entry), target: at(levels.target), stop: at(levels.stopLoss) };
  return { instrument, rationale, ...(!educationOnly && call) };
}

function writtenNote(payload: GroupMessage['payload'], { instrument, view, rationale, ...texts }: PostTexts) {
  const [entry, target, stopLoss] = [texts.entry, texts.target, texts.stop].map((text = '') =>
    parseLevel(text),
  );
  // The levels are built anew from the texts and not merged with the stored ones, so an emptied
  // target loses its key.
  const levels = { ...(entry && { entry }), ...(target && { target }), ...(stopLoss && { stopLoss }) };
  // A view is written just when there is one among the texts; otherwise the stored view stands.
  // Fields with no text, such as dataAsOf and horizon, come from the stored note.
  const said = { instrument: instrument?.trim(), rationale: rationale?.trim(), ...(view && { view }) };
  return { ...fieldsOf(payload?.marketNote), ...said, levels };
}

/** Its price is changed on its own page, where those who wait for a lower one are told. */
function dealTexts(payload: GroupMessage['payload']) {
  const deal = dealOf(payload?.deal);
  // The stored moment becomes the text that the date field uses, and no last day becomes an empty
  // string.
  return deal && { ...deal, endsAt: deal.endsAt ? dateToField(new Date(deal.endsAt), 'datetime') : '' };
}

/**
 * Empty parts are dropped before joining, so { name: 'Glue' } gives "Glue" with no separator
 * dangling behind it.
 */
const linesIn = (list: unknown, line: (entry: Record<string, unknown>) => unknown[]) =>
  listOf(list)
    .map((entry) => line(fieldsOf(entry)).filter(Boolean).join(' · '))
    .join('\n');

/** The lists of a card as they are typed in its form. */
function listsIn(type: string, { days, materials, steps }: Record<string, unknown>): PostTexts {
  if (type === 'itinerary')
    return {
      days: linesIn(days, ({ title, stops }) => {
        const route = textsIn(stops).join(', ');
        // A day called Rest without stops gives "Rest: " and after the trim "Rest:". The colon has
        // to stay, because it marks the title when the line is read back.
        return [textOf(title) ? `${textOf(title)}: ${route}`.trim() : route];
      }),
    };
  if (type !== 'activity') return {};
  return {
    materials: linesIn(materials, ({ name, note }) => [name, note]),
    steps: linesIn(steps, ({ text, note }) => [text, note]),
  };
}

function textsInPayload(post: GroupMessage): PostTexts {
  const { payload } = post;
  const type = typeOf(post);
  if (type === 'recipe') {
    const { title, ingredients, steps } = recipeOf(payload) ?? {};
    return title ? { title, ingredients: ingredients?.join('\n'), steps: steps?.join('\n') } : {};
  }
  if (type === 'horoscope') {
    const variants = fieldsOf(payload?.variants);
    // Every sign gets a text, if an empty one, so that a missing sign can be filled in and
    // isComplete can know a horoscope by any one of them.
    return Object.fromEntries(SIGNS.map((sign) => [sign, textOf(variants[sign]) ?? '']));
  }
  if (type === 'market_note') return noteTexts(payload);
  const names = TYPED[type];
  const own = type === 'deal' ? dealTexts(payload) : payload;
  // Jobs and deals keep their fields in a record inside the payload, the others in the payload
  // itself.
  const record = fieldsOf(type === 'job_alert' ? jobAlertOf(payload?.jobAlert) : own);
  // An unknown type, or a record without its first text, offers nothing of its payload.
  if (!names || !textOf(record[names[0]])) return {};
  // A missing text is given as an empty string and not left out, so that its field is shown and
  // can be filled in.
  return {
    ...Object.fromEntries(names.map((name) => [name, textOf(record[name]) ?? ''])),
    ...listsIn(type, record),
    ...(type === 'review' && { verdicts: verdictLines(reviewOf(post)?.verdicts ?? []) }),
    ...(type === 'look' && { pieces: pieceLines(piecesOfTags(lookOf(post)?.tags ?? [])) }),
  };
}

/** Most cards are sent with their title for words, and a prompt always is. */
function hasOwnWords({ kind, body }: GroupMessage, texts: PostTexts) {
  const isApart = ['topic', 'job_alert', 'market_note', 'deal'].includes(kind);
  if (isApart || Object.keys(texts).length === 0) return true;
  // Trimmed on both sides, so a stray space does not make a repeated title look like words of its
  // own.
  return texts.prompt === undefined && Boolean(body) && body?.trim() !== texts.title?.trim();
}

export function textsOf(post: GroupMessage): PostTexts {
  const texts = textsInPayload(post);
  // Whether body is present carries meaning: changesOf takes its absence as the sign that the
  // words repeat the title or prompt.
  return hasOwnWords(post, texts) ? { ...texts, body: post.body ?? '' } : texts;
}

/**
 * Once emptied, these are sent as null, and the remaining plain texts as an empty string.
 */
const NULLABLE = new Set<TextName>(['summary', 'priceNote', 'why', 'deadline', 'ageBand', 'safety']);

/** A text as the forms send it. */
function written(name: TextName, text: string) {
  if (name === 'verdicts') return verdictRows(text);
  if (name === 'days') return linesOf(text).map(dayOf);
  if (name === 'materials') return linesOf(text).map(splitNote);
  // The steps of a recipe pass through here too, but fieldsFor looks just at whether they changed
  // and writes them with writtenRecipe.
  if (name === 'steps') return linesOf(text).map(activityStepOf);
  if (name === 'url' || name === 'applyUrl') return normalizeLink(text);
  if (name === 'endsAt') return parseLocalDateTime(text);
  return text.trim() || (NULLABLE.has(name) ? null : '');
}

/** What is sent of a post's corrected texts. */
export function changesOf(post: GroupMessage, texts: PostTexts): MessageChanges {
  const { kind, payload, body } = post;
  const before = textsOf(post);
  // A name that is not among the texts counts as untouched, and so does one that differs by outer
  // spaces alone.
  const names = TEXT_NAMES.filter(
    (name) => texts[name] !== undefined && texts[name].trim() !== (before[name] ?? '').trim(),
  );
  const has = (name: TextName) => names.includes(name);
  const changed = Object.fromEntries(
    names.filter((name) => name !== 'body').map((name) => [name, written(name, texts[name] ?? '')]),
  );
  // The words that a card repeats.
  const copy = (kind !== 'topic' && (texts.prompt ?? texts.title)?.trim()) || '';
  // The words follow if there were any, if they were a repeat, and if what they repeat has
  // changed. A post without a body does not get one this way.
  const isCopied = Boolean(body) && before.body === undefined && (has('title') || has('prompt'));
  // An emptied body falls back to the title or prompt. The payload is replaced as a whole, so the
  // stored one is spread beneath the changed fields.
  return {
    ...(has('body') ? { body: texts.body?.trim() || copy } : isCopied && { body: copy }),
    ...(Object.keys(changed).length > 0 && {
      payload: { ...payload, ...fieldsFor(post, texts, changed) },
    }),
  };
}

function fieldsFor(post: GroupMessage, texts: PostTexts, changed: Record<string, unknown>) {
  const { kind, payload } = post;
  if (kind === 'horoscope') return { variants: { ...fieldsOf(payload?.variants), ...changed } };
  if (kind === 'job_alert') {
    const job = Object.entries({ ...fieldsOf(payload?.jobAlert), ...changed });
    // Emptied fields are left out of the job, except for the deadline, which is kept as null. The
    // title is set again from the role, which it repeats.
    const given = job.filter(([name, value]) => value || name === 'deadline');
    return { title: texts.role?.trim(), jobAlert: Object.fromEntries(given) };
  }
  if (kind === 'market_note')
    return { title: texts.instrument?.trim(), marketNote: writtenNote(payload, texts) };
  if (kind === 'deal')
    return { title: texts.product?.trim(), deal: { ...fieldsOf(payload?.deal), ...changed } };
  if (kind === 'look') {
    // The payload has no field called pieces: they are written as tags. If they were not touched,
    // the stored tags stay as they are.
    const { pieces, ...others } = changed;
    if (pieces === undefined) return others;
    // The stored tags are passed along because the lines hold no places on the photo.
    return { ...others, tags: correctedTags(piecesIn(texts.pieces ?? ''), listOf(payload?.tags)) };
  }
  if (kind !== 'recipe') return changed;
  const { title, ingredients, ingredientItems, steps, stepItems } = writtenRecipe({ ...NO_RECIPE, ...texts });
  // A list and its items change together or not at all. Writing both lists whenever one was
  // touched would replace what is stored with the other, such as the timer of a step.
  return {
    ...('title' in changed && { title }),
    ...('ingredients' in changed && { ingredients, ingredientItems }),
    ...('steps' in changed && { steps, stepItems }),
  };
}

/**
 * These may not be blank where a post has them. A name that is absent is not missed, so one list
 * serves all types.
 */
const NEEDED = [
  'title',
  'verdicts',
  'prompt',
  'product',
  'store',
  'role',
  'company',
  'location',
  'experience',
  'instrument',
  'rationale',
] as const;

/** The levels that would mislead. */
export function wrongLevels({ entry = '', target = '', stop = '' }: PostTexts): TextName[] {
  const typed = { entry, target, stop };
  // An empty level is not unreadable, so a note without a target passes, and so do posts that have
  // no levels at all.
  const unreadable = (['entry', 'target', 'stop'] as const).filter((name) => isUnreadable(typed[name]));
  return isStopBeyond(typed) ? [...unreadable, 'stop'] : unreadable;
}

/** Whether it could be posted like this. */
export function isComplete(texts: PostTexts) {
  if (wrongLevels(texts).length > 0) return false;
  // No link among the texts is fine, but an empty one is not, so the link of a job or deal cannot
  // be taken away.
  const isLink = (text: string | undefined) => text === undefined || isWebLink(text);
  if (NEEDED.some((name) => texts[name]?.trim() === '')) return false;
  if (!isLink(texts.url) || !isLink(texts.applyUrl)) return false;
  if (!piecesIn(texts.pieces ?? '').every(isPiece)) return false;
  // textsOf sets all the signs or none, so one of them is enough to know a horoscope, and one
  // written sign is enough to complete it.
  if (texts.aries !== undefined) return SIGNS.some((sign) => texts[sign]?.trim());
  // Posts without steps need at least one text that is not blank, be it just the body.
  if (texts.steps === undefined) return Object.values(texts).some((text) => text.trim());
  const { ingredients, steps } = writtenRecipe({ ...NO_RECIPE, ...texts });
  // A recipe passes with ingredients or steps. An activity has no ingredients here, so it needs a
  // step, whatever its materials say.
  return ingredients.length + steps.length > 0;
}
