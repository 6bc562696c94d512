import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';

import { stepResult } from '../stepResult';
import { STEP_ORDER } from '../stepsDone';
import { useCreatorCommunity } from '../useCreatorCommunity';
import { CodeChip } from './CodeChip';
import { Page } from './Page';
import { SendBar } from './SendBar';
import { StepRows } from './StepRows';
import type { OpenViewProps } from './TodoView';

/** Something that was sent is not right: the draft is gone by then, so all steps are filled in once more. */
export function RedoView({ verification, held }: OpenViewProps) {
  const words = useStrings().verification;
  const { v, draft, filled, doneCount, submit } = verification;
  const failed = STEP_ORDER.filter((step) => stepResult(v?.submission?.checks, step) === 'fail');
  return (
    <Page
      communityId={useCreatorCommunity()?.id}
      footer={
        <SendBar filled={filled} submit={submit} start={doneCount === 0 ? words.redo.again : undefined} />
      }
    >
      <Stack>
        <EmptyState kitIcon="alert" tone="danger" title={words.redo.title} body={words.redo.body} />
        <StepRows
          // A linked account may be sent again, but it is what was not accepted.
          filled={failed.includes('social') ? { ...filled, social: draft.handle !== '' } : filled}
          failed={failed}
          metaOf={(step) => (failed.includes(step) ? words.redo.failed[step] : words.todo.meta[step])}
        />
        {failed.includes('social') && v ? (
          <Note kitIcon="link" text={words.todo.code} action={<CodeChip code={v.socialProofCode} />} />
        ) : null}
        {held > 0 ? <Note tone="gold" kitIcon="wallet" text={words.todo.held(wholeRupees(held))} /> : null}
      </Stack>
    </Page>
  );
}
