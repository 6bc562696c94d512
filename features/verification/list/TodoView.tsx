/*
 * Shows the start page of the verification: what waits, how many steps are done, the steps
 * themselves and the bar that leads on. All of it reads one result of useVerifySubmit that the
 * parent passes in, so rows, count and button agree.
 */
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { STEP_ORDER } from '../stepsDone';
import { useCreatorCommunity } from '../useCreatorCommunity';
import type { useVerifySubmit } from '../useVerifySubmit';
import { CodeChip } from './CodeChip';
import { Page } from './Page';
import { SendBar } from './SendBar';
import { StepRows } from './StepRows';

export interface OpenViewProps {
  /**
   * The parent's hook result, handed on as it is: SendBar needs its mutation, the rows its filled
   * flags.
   */
  verification: ReturnType<typeof useVerifySubmit>;
  /** Money that waits for the verification, in paise. */
  held: number;
}

/** Nothing was sent yet. */
export function TodoView({ verification, held }: OpenViewProps) {
  // Renamed to words because the prop already holds the name verification.
  const { manageTab, verification: words } = useStrings();
  const { v, filled, doneCount, submit } = verification;
  // With held at 0 the gold note is left out and the section label becomes the first thing on the
  // page, which it is told through first. The code chip waits until every step is counted as done,
  // and it needs v, since the code comes from there.
  return (
    <Page
      communityId={useCreatorCommunity()?.id}
      purpose={words.todo.purpose}
      footer={<SendBar filled={filled} submit={submit} />}
    >
      <Stack>
        {held > 0 ? <Note tone="gold" kitIcon="wallet" text={words.todo.held(wholeRupees(held))} /> : null}
        <SectionLabel first={held <= 0} text={manageTab.verify.title} meta={words.todo.done(doneCount)} />
        <StepRows filled={filled} metaOf={(step) => words.todo.meta[step]} />
        {doneCount === STEP_ORDER.length && v ? (
          <Note kitIcon="link" text={words.todo.code} action={<CodeChip code={v.socialProofCode} />} />
        ) : null}
      </Stack>
    </Page>
  );
}
