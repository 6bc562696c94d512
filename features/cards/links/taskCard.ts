/*
 * Builds a task card in one of five forms. kindOf picks the form, and the stage of the reader's
 * own submission decides whether the card says it was sent. Both go into shared data, which the
 * branches extend: a spoken task, an answer with its three steps, or the plain layout that the
 * other three kinds share.
 */
import type { Submission, SubmissionStage, Task } from '@/contract/tasks';
import { dotted, unstopped } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { isSpeakingTask, stageOf } from '@/core/format/taskRules';

import type { HubCardSpec } from '../frame/HubCardSpec';
import { type LinkedCard, shown } from './LinkedCard';

/** Writing it, sending it, having it back. */
const STEP = { todo: 0, resubmit: 0, submitted: 1, reviewing: 1, returned: 2 } satisfies Record<
  SubmissionStage,
  number
>;

/**
 * The order matters: a speaking task is taken first, whatever its kind. Video has to be the only
 * thing accepted; beside another type the task stays a practiceTask.
 */
function kindOf(task: Task) {
  if (isSpeakingTask(task)) return 'voiceTask';
  if (task.kind === 'answer') return 'answerReview';
  if (task.kind === 'project') return 'projectTask';
  return task.accepts.join() === 'video' ? 'videoAnalysis' : 'practiceTask';
}

/** Null for work that only gets feedback. */
function marksOf({ rubric, rubricScores, maxScore, score }: Submission) {
  // Rubric scores go before a single score and are summed: 3 and 5, out of 5 and 5, give 8 of 10.
  if (rubricScores)
    return {
      value: rubricScores.reduce((sum, points) => sum + points, 0),
      of: rubric.reduce((sum, { maxPoints }) => sum + maxPoints, 0),
    };
  // A score of 0 is still a mark, but without a maximum there is none.
  return score !== null && maxScore ? { value: score, of: maxScore } : null;
}

/** A task with its last day, and whether the reader has sent theirs. The marks are those of an answer that is back. */
export function taskCard(
  task: Task,
  { strings, onOpen }: LinkedCard,
  returned?: Submission | null,
): HubCardSpec {
  const { hubLinks, itemCards } = strings;
  const words = hubLinks.learning;
  const { title, instructions, service, mine } = task;
  // A count of 0 still makes the reader a reviewer; only undefined does not.
  const reviews = task.toReviewCount !== undefined;
  const kind = kindOf(task);
  const card = { label: title, onOpen };
  const price = service && !service.paid ? rupees(service.pricePaise) : null;
  const data = {
    kicker: kind === 'practiceTask' ? hubLinks.item.task : itemCards.kind[kind],
    title,
    line: instructions,
    // Work that came back to be done again is still to be sent.
    sent: STEP[stageOf(task)] > 0 ? words.sent : null,
    action: { title: mine || reviews ? hubLinks.open : words.doTask, onPress: onOpen },
  };
  const due = task.dueAt && words.due(shortDate(task.dueAt));
  if (kind === 'voiceTask') {
    const line = price ? dotted(unstopped(instructions), price) : instructions;
    return { ...card, kind, data: { ...data, line, words: task.words, sent: data.sent ?? due } };
  }
  if (kind === 'answerReview') {
    const { write, send, back } = itemCards.answer;
    // A reviewer is at no step, so null leaves all three unmarked.
    const now = reviews ? null : STEP[stageOf(task)];
    const steps = [write, send, back].map((step, at) => ({ title: step, now: at === now }));
    // Stays undefined when no submission was handed in, and is null when that submission has no
    // marks.
    const score = returned && marksOf(returned);
    return {
      ...card,
      kind,
      data: { ...data, price, steps, score, footNote: data.sent ?? due },
    };
  }
  const chips = shown<string>([due, task.batchName ?? task.groupName]);
  return { ...card, kind, data: { ...data, price, chips, steps: [] } };
}
