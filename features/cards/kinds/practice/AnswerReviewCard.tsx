/*
 * Draws the review of an answer: head and score side by side, then the steps, then a footer with
 * price or note.
 */
import { StyleSheet } from 'react-native';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import type { HubStep } from '../../kit/actions/stepsOf';
import { StepsSection } from '../../kit/actions/StepsSection';
import { HubHead } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import type { HubHeadData } from '../../kit/text/HubTop';
import { V7Ring } from '../../kit/v7/V7Stats';

export interface AnswerReviewData extends HubHeadData, Priced {
  /**
   * Without a score the ring is left out and the head stands alone in its row.
   */
  score?: { value: number; of: number } | null;
  steps: readonly HubStep[];
  /** Shows where there is no price. */
  footNote?: string | null;
}

/**
 * Price and note are both handed to the footer, which prefers the price. A missing kicker becomes
 * an empty string here.
 */
export const AnswerReviewChannel = ({ data }: HubBodyProps<AnswerReviewData>) => (
  <>
    <HubSection rule={false} gap={12} style={styles.row}>
      <HubHead kicker={data.kicker ?? ''} title={data.title} line={data.line} />
      {data.score ? <V7Ring {...data.score} /> : null}
    </HubSection>
    <StepsSection steps={data.steps} />
    <HubFooter price={data.price} left={data.footNote} action={data.action} />
  </>
);

/**
 * `space-between` pushes the ring to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
