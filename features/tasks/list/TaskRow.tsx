/*
 * Shows one task as a row that opens it on a press, with a tag that depends on who is looking. The
 * stage and the price come from the shared task rules, the audience text from audienceOf, and
 * useOpenTask decides which page a press leads to.
 */
import type { SubmissionStage, Task } from '@/contract/tasks';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag, type TagTone } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';

import { priceToPay, stageOf } from '@/core/format/taskRules';
import { useTaskWords } from '../useTaskWords';
import { audienceOf } from './TaskTags';
import { useOpenTask } from './useOpenTask';

/**
 * Keyed by every stage, so a new one does not compile until it has a tone.
 */
const TONES: Record<SubmissionStage, TagTone> = {
  todo: 'soft',
  submitted: 'plain',
  reviewing: 'plain',
  returned: 'mint',
  resubmit: 'gold',
};

interface TaskRowProps {
  communityId: string;
  task: Task;
  /** As reviewers see it: what they have set is not theirs to do. */
  staff?: boolean;
}

/** One task of a list. */
export function TaskRow({ communityId, task, staff = false }: TaskRowProps) {
  const { tasks: words } = useStrings();
  const { toReview } = useTaskWords();
  const open = useOpenTask(communityId);
  const stage = stageOf(task);
  const { dueAt, publishedAt, toReviewCount = 0, asSender } = task;
  const price = priceToPay(task);
  // The draft tag comes first, whoever looks. Staff then see how many wait, unless the task is
  // also theirs to send; everyone else sees the price, or the stage when there is none. A count of
  // 0 leaves false here, which becomes null for the row below.
  const tag = !publishedAt ? (
    <Tag tone="line" label={words.draft} />
  ) : staff && !asSender ? (
    toReviewCount > 0 && <Tag tone="gold" label={toReview(toReviewCount)} />
  ) : (
    <Tag tone={TONES[stage]} label={price ? rupees(price) : words.status[stage]} />
  );
  return (
    <Row
      wrap
      chevron={staff}
      leading={<KitTile icon="list" tone="orange" />}
      title={task.title}
      meta={dotted(audienceOf(task, words), dueAt && words.due(shortDateTime(dueAt)))}
      right={tag || null}
      onPress={() => open(task)}
    />
  );
}
