import type { TestQuestion } from '@/contract/tests';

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
