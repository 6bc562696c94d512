import type { TestQuestion } from '@/contract/tests';
import { changedFields } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';

export const LETTERS = ['A', 'B', 'C', 'D', 'E', 'F'];

export interface QuestionDraft {
  body: string;
  options: string[];
  /** The place of the right one among all rows, also empty ones; -1 until one is ticked. */
  answer: number;
  explanation: string;
  subject: string;
  /** A part of the paper. */
  section: string;
}

export const emptyQuestion = (subject = '', section = ''): QuestionDraft => ({
  body: '',
  options: ['', '', '', ''],
  answer: -1,
  explanation: '',
  subject,
  section,
});

export const draftOf = ({
  explanation = '',
  subject = '',
  section = '',
  ...said
}: TestQuestion): QuestionDraft => ({
  body: said.body,
  options: said.options,
  answer: said.answer,
  explanation,
  subject,
  section,
});

/** Rows left empty are no options, so the right one moves up. Null until the question can be asked. */
export function questionOf(draft: QuestionDraft): TestQuestion | null {
  const filled = draft.options.flatMap((option, place) =>
    option.trim() ? [{ option: option.trim(), isRight: place === draft.answer }] : [],
  );
  const answer = filled.findIndex(({ isRight }) => isRight);
  const body = draft.body.trim();
  if (!body || filled.length < 2 || answer < 0) return null;
  const [explanation, subject, section] = [draft.explanation, draft.subject, draft.section].map((text) =>
    text.trim(),
  );
  return {
    body,
    options: filled.map(({ option }) => option),
    answer,
    ...(explanation && { explanation }),
    ...(subject && { subject }),
    ...(section && { section }),
  };
}

/** The right answer is told by its place, so the options and it are one field. */
function fieldsOf(question: TestQuestion) {
  const { options, answer, ...texts } = draftOf(question);
  return { ...texts, choices: { options, answer } };
}

/**
 * The question as it stands now, with what was corrected here on top. It clashes where a colleague has changed the
 * options or the right one, too.
 */
export function correctedOn(now: TestQuestion, { opened, typed }: Record<'opened' | 'typed', TestQuestion>) {
  const [theirs, before, mine] = [fieldsOf(now), fieldsOf(opened), fieldsOf(typed)];
  const changed = changedFields({ opened: before, typed: mine });
  const clashes =
    changed.choices !== undefined &&
    ![before.choices, mine.choices].some((choices) => sameValue(choices, theirs.choices));
  const { choices, ...texts } = { ...theirs, ...changed };
  return { clashes, draft: { ...texts, ...choices } };
}

/** The options as they are read: one in each line, with a tick behind the right one. */
export const optionLines = ({ options, answer }: TestQuestion) =>
  options.map((option, place) => (place === answer ? `${option} ✓` : option)).join('\n');
