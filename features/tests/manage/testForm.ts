import type { TestChange, TestDetail } from '@/contract/tests';
import type { NicheKey } from '@/contract/niche';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { typedNumber } from '@/core/format/typedNumber';

import { defaultMarking, markingOf, type MarkingText } from './marking';

export interface TestText extends MarkingText {
  title: string;
  minutes: string;
  shuffle: boolean;
  showAnswers: TestDetail['showAnswers'];
  rankAfterClose: boolean;
  instructions: string;
  details: string;
  opensAt: string;
  closesAt: string;
  /** A test lies in a group or in a series. */
  inGroup: boolean;
  groupId: string | null;
  seriesProductId: string | null;
}

export function textOfTest(test: TestDetail | null, niche: NicheKey | null, series: string | null): TestText {
  if (!test)
    return {
      ...defaultMarking(niche),
      title: '',
      minutes: '30',
      shuffle: false,
      showAnswers: 'after_submit',
      rankAfterClose: false,
      instructions: '',
      details: '',
      opensAt: '',
      closesAt: '',
      inGroup: false,
      groupId: null,
      seriesProductId: series,
    };
  const { marking, title, shuffle, showAnswers, rankAfterClose, groupId, seriesProductId } = test;
  return {
    title,
    minutes: String(Math.round((test.durationS / 60) * 100) / 100),
    right: String(marking.correct),
    wrong: String(Math.abs(marking.wrong)),
    shuffle,
    showAnswers,
    rankAfterClose,
    instructions: test.instructions ?? '',
    details: test.details ?? '',
    opensAt: indiaField(test.opensAt),
    closesAt: indiaField(test.closesAt),
    inGroup: groupId !== null,
    groupId,
    seriesProductId,
  };
}

export type TestProblem = 'title' | 'minutes' | 'marks' | 'times' | 'noEnd';

export function problemOf(text: TestText): TestProblem | null {
  const minutes = typedNumber(text.minutes);
  const [opens, closes] = [indiaFieldTime(text.opensAt), indiaFieldTime(text.closesAt)];
  if (!text.title.trim()) return 'title';
  if (minutes === '' || minutes < 0.5 || minutes > 1440) return 'minutes';
  if (!markingOf(text)) return 'marks';
  // What comes "when it closes" would never come.
  if (!closes && (text.rankAfterClose || text.showAnswers === 'after_close')) return 'noEnd';
  return opens && closes && closes <= opens ? 'times' : null;
}

/** Only for a form without a problem. */
export const bodyOfTest = (text: TestText): TestChange & { title: string } => ({
  title: text.title.trim(),
  durationS: Math.round(Number(typedNumber(text.minutes)) * 60),
  marking: markingOf(text) ?? undefined,
  shuffle: text.shuffle,
  showAnswers: text.showAnswers,
  rankAfterClose: text.rankAfterClose,
  instructions: text.instructions.trim() || null,
  details: text.details.trim() || null,
  opensAt: indiaFieldTime(text.opensAt),
  closesAt: indiaFieldTime(text.closesAt),
  seriesProductId: text.inGroup ? null : text.seriesProductId,
  groupId: text.inGroup ? text.groupId : null,
});
