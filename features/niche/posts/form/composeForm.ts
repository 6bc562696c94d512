import type { Diet, Meal, ToolVerdict } from '@/contract/structuredPosts';
import { listOf, oneOf } from '@/core/posts/payloadFields';

import { DIETS, MEALS } from '../../recipe/recipeOf';
import { verdictRows } from '../verdicts';

const KINDS = ['recipe', 'itinerary', 'activity', 'review', 'fix', 'photo'] as const;
export type ComposeKind = (typeof KINDS)[number];

export const composeKindOf = (word: unknown): ComposeKind => oneOf(KINDS, word) ?? 'photo';

const FIRST_TEXTS = {
  title: '',
  minutes: '',
  serves: '',
  protein: '',
  ingredients: '',
  /** Also a review's verdict lines and a fix's prompt. */
  steps: '',
  budget: '',
  /** Also what a review's tools were tested on. */
  season: '',
  /** Also a review's summary and why a fix works. */
  caption: '',
};

/** Older drafts do not have these. */
const LATER_TEXTS = {
  kcal: '',
  tags: '',
  region: '',
  age: '',
  builds: '',
  materials: '',
  /** An activity's safety note, a review's price note. */
  note: '',
};

export type FormText = keyof typeof FIRST_TEXTS | keyof typeof LATER_TEXTS;

/** One set of fields for all kinds; each uses some. */
export interface ComposeForm extends Record<FormText, string> {
  diet: Diet | null;
  meal: Meal | null;
  days: string[];
  /** Kept beside their lines in `steps`, which leave out a row that has no tool yet. */
  verdicts: ToolVerdict[];
  paid: boolean;
}

export const EMPTY_FORM: ComposeForm = {
  ...FIRST_TEXTS,
  ...LATER_TEXTS,
  diet: null,
  meal: null,
  days: [''],
  verdicts: [],
  paid: false,
};

/** The form with what a saved draft holds. */
export function withDraft(form: ComposeForm, draft: Record<string, unknown>): ComposeForm {
  const texts = Object.keys({ ...FIRST_TEXTS, ...LATER_TEXTS }).flatMap((name) =>
    typeof draft[name] === 'string' ? [[name, draft[name]]] : [],
  );
  const days = listOf(draft.days).filter((day) => typeof day === 'string');
  return {
    ...form,
    ...FIRST_TEXTS,
    ...Object.fromEntries(texts),
    diet: oneOf(DIETS, draft.diet) ?? form.diet,
    meal: oneOf(MEALS, draft.meal) ?? form.meal,
    days: days.length ? days : form.days,
    verdicts: verdictRows(typeof draft.steps === 'string' ? draft.steps : ''),
    paid: typeof draft.paid === 'boolean' ? draft.paid : form.paid,
  };
}

export interface FieldsProps {
  form: ComposeForm;
  change: (fields: Partial<ComposeForm>) => void;
}

/** Ties an input to one text of the form. */
export const textField = ({ form, change }: FieldsProps, name: FormText) => ({
  value: form[name],
  onChangeText: (text: string) => change({ [name]: text }),
});
