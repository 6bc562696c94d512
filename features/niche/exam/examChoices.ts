import type { AnswersSummary } from '@/contract/examGoal';

export type ExamStage = 'prelims' | 'mains' | 'tier1' | 'tier2';

export const EXAM_STAGES: Partial<Record<string, readonly ExamStage[]>> = {
  bank: ['prelims', 'mains'],
  ssc: ['tier1', 'tier2'],
  upsc: ['prelims', 'mains'],
};

export const MAX_EXAM_CHOICES = 6;

export interface ExamChoice {
  value: string;
  stage?: ExamStage;
  year: number;
  /** More than half of those who answered chose this exam. */
  most: boolean;
}

/** The exams to choose from, the members' favourites first. */
export function examChoices(
  values: readonly string[],
  summary: Pick<AnswersSummary, 'answered' | 'values'> | undefined,
  year: number,
) {
  const countOf = (value: string) => summary?.values.find((each) => each.value === value)?.count ?? 0;
  return values
    .toSorted((a, b) => countOf(b) - countOf(a))
    .flatMap((value): ExamChoice[] => {
      const most = summary !== undefined && countOf(value) * 2 > summary.answered;
      const stages = EXAM_STAGES[value];
      return (
        stages?.map((stage, at) => ({ value, stage, year, most: most && at === 0 })) ?? [
          { value, year, most },
        ]
      );
    })
    .slice(0, MAX_EXAM_CHOICES);
}
