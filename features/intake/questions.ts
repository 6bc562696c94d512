import type { IntakeField, IntakeFieldType, IntakeOwnerType } from '@/contract/intake';
import { inLatinLetters } from '@/contract/agreed/inLatinLetters';
import type { KitIconName } from '@/kit/icons/kitIcons';

export const PHOTOS_MAX = 6;

export const OWNER_ICON = {
  product: 'bag',
  booking_type: 'cal',
  consult: 'cal',
  report_type: 'file',
  program: 'book',
  group: 'chat',
  event: 'ticket',
  batch: 'users',
} satisfies Record<IntakeOwnerType, KitIconName>;

export const isPickType = (type: IntakeFieldType) => type === 'choice' || type === 'multi_choice';
export const needsOptions = isPickType;
export const isFileType = (type: IntakeFieldType) => type === 'upload' || type === 'photos';

const NONE = /^(none( of (these|them|the above))?|nothing|(इनमें से )?(कोई|कुछ) (भी )?नहीं)[.।]?$/i;

/** Such an option excludes all others. */
export const isNoneOption = (option: string) => NONE.test(option.trim());

export const requiredCount = (fields: readonly IntakeField[]) =>
  fields.filter(({ required }) => required).length;

/** Questions or answers, cut into runs of neighbours under the same heading. */
export function sectionRuns<Field extends { section?: string | null }>(list: readonly Field[]) {
  const runs: { section?: string; fields: Field[] }[] = [];
  for (const field of list) {
    const section = field.section || undefined;
    const last = runs.at(-1);
    if (last && last.section === section) last.fields.push(field);
    else runs.push({ ...(section && { section }), fields: [field] });
  }
  return runs;
}

/** A key for a new question, made of its label. */
export function uniqueKey(label: string, takenKeys: readonly string[], ownKey?: string) {
  const words = label.toLowerCase().replaceAll(/[^a-z0-9]+/g, '_');
  const base =
    words
      .replace(/_$/, '')
      .replace(/^[\d_]+/, '')
      .slice(0, 32) || 'question';
  const taken = new Set(takenKeys.filter((key) => key !== ownKey));
  if (!taken.has(base)) return base;
  for (let number = 2; number <= 99; number += 1)
    if (!taken.has(`${base}_${number}`)) return `${base}_${number}`;
  return `${base.slice(0, 30)}_${Date.now() % 100_000}`;
}

/**
 * The key of a question that a creator adds. Consults show what members ask by the word "question": in Hindi, any long
 * text is that. Labels in other scripts than Latin and Devanagari make no key of their own.
 */
export function keyFor(label: string, type: IntakeFieldType, takenKeys: readonly string[]) {
  const spelled = inLatinLetters(label);
  if (type === 'long_text' && !/[a-z]/i.test(label)) return uniqueKey(`question ${spelled}`, takenKeys);
  if (/[a-z]/i.test(spelled)) return uniqueKey(spelled, takenKeys);
  return uniqueKey(type === 'place' ? 'town' : type, takenKeys);
}

const realOptions = (options: readonly string[] = []) =>
  options.map((option) => option.trim()).filter(Boolean);

/** A question as it is saved. */
export const tidyField = ({ options, hint, ...field }: IntakeField): IntakeField => ({
  ...field,
  ...(needsOptions(field.type) && { options: realOptions(options) }),
  ...(hint?.trim() && { hint: hint.trim() }),
});

export type IntakeProblem = { kind: 'title' | 'empty' } | { kind: 'label' | 'options'; index: number };

/** The first thing that keeps a form from being saved. */
export function formProblem(title: string, fields: readonly IntakeField[]): IntakeProblem | null {
  if (!title.trim()) return { kind: 'title' };
  if (fields.length === 0) return { kind: 'empty' };
  for (const [index, { label, type, options }] of fields.entries()) {
    if (!label.trim()) return { kind: 'label', index };
    if (needsOptions(type) && realOptions(options).length < 2) return { kind: 'options', index };
  }
  return null;
}
