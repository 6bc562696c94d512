/*
 * Lays out the offer of Pro from top to bottom: two tier cards, what Pro is worth, the trial, the
 * fee table and the choice. The figures all come from the one plan, and the fee pair is read once
 * so that the cards and the choice show the same numbers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CreatorPlan } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { FeeTable } from '../FeeTable';
import { membershipFee, storageText, worthOfPro } from '../planFigures';
import { FreeChoice, type PickedPlan } from './FreeChoice';
import { TierCard } from './TierCard';

interface FreePlanProps {
  plan: CreatorPlan;
  picked: PickedPlan;
  /**
   * Passed straight on to FreeChoice; the state lives in the page.
   */
  onPick: (picked: PickedPlan) => void;
  /** The offer of a trial, for those who can have one. */
  trial: ReactNode;
}

/** The two plans side by side, for a creator who has never had Pro. */
export function FreePlan({ plan, picked, onPick, trial }: FreePlanProps) {
  const { growth, manageTab } = useStrings();
  const texts = growth.plan;
  // Both are 0 when the plan lists no subscription fee, so the cards then read 0%.
  const { freeBps, proBps } = membershipFee(plan);
  const { free, pro } = plan.chatMediaBytes;
  // Null leaves the note out. At a price of 99900 paise with fees of 1000 and 500 basis points,
  // Pro pays from 1998000 paise of sales, which is rounded to 20 thousand rupees for the text.
  const worth = worthOfPro(plan, texts);
  return (
    <Stack>
      <View style={styles.tiers}>
        <TierCard
          title={texts.free}
          price={texts.freePrice}
          feeBps={freeBps}
          benefits={[texts.allTools, texts.storage(storageText(free))]}
          current
        />
        <TierCard
          title={texts.pro}
          price={wholeRupees(plan.pricePaise)}
          feeBps={proBps}
          benefits={[texts.lowerFees, texts.aiWriting, texts.storage(storageText(pro))]}
          current={false}
          gold
        />
      </View>
      {worth ? <Note kitIcon="chart" text={worth} /> : null}
      {trial}
      <SectionLabel text={manageTab.planState.feeHead} />
      <FeeTable plan={plan} />
      <SectionLabel text={manageTab.myPlan.choose} />
      <FreeChoice plan={plan} picked={picked} onPick={onPick} freeFee={freeBps} proFee={proBps} />
    </Stack>
  );
}

const styles = StyleSheet.create({ tiers: { flexDirection: 'row', gap: 10 } });
