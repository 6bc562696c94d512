import type { IntakeField } from '@/contract/intake';

import { sectionRuns } from '../questions';

/** One question, or two that stand side by side. */
export type AnswerRow = [IntakeField] | [IntakeField, IntakeField];

export type AnswerBlock =
  | { kind: 'heading'; key: string; text: string }
  | { kind: 'card'; key: string; rows: AnswerRow[] }
  | { kind: 'photos'; key: string; field: IntakeField };

/** Half a row has no room for a line of help. */
const isPair = (first: IntakeField, second: IntakeField) =>
  !first.hint &&
  !second.hint &&
  (first.type === 'date' ? second.type === 'time' : first.type === 'number' && second.type === 'number');

/** How a form's questions stand on the page. */
export function answerBlocks(questions: readonly IntakeField[]): AnswerBlock[] {
  return sectionRuns(questions).flatMap(({ section, fields }) => {
    const blocks: AnswerBlock[] = section
      ? [{ kind: 'heading', key: `#${fields[0]!.key}`, text: section }]
      : [];
    for (const field of fields) {
      const card = blocks.at(-1);
      if (field.type === 'photos') blocks.push({ kind: 'photos', key: field.key, field });
      else if (card?.kind !== 'card') blocks.push({ kind: 'card', key: field.key, rows: [[field]] });
      else {
        const [before, beside] = card.rows.at(-1)!;
        if (!beside && isPair(before, field)) card.rows.splice(-1, 1, [before, field]);
        else card.rows.push([field]);
      }
    }
    return blocks;
  });
}

/** Many people do not know at what time they were born. */
export const mayBeUnknown = ({ type, required, key, profileKey = '' }: IntakeField) =>
  type === 'time' && !required && /birth|dob/.test(`${profileKey} ${key}`);
