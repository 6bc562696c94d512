/*
 * Shows a running trial with the days left, a progress bar and the choice between paying for Pro
 * and doing nothing. The choice belongs to the parent: stay comes in, a press reports through
 * onStay, and no payment starts here.
 */
import { StyleSheet, View } from 'react-native';

import type { CreatorPlan } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { CustomPlans } from '../CustomPlans';
import { PlanCard } from '../PlanCard';
import { feePct, membershipFee, planDay, trialDaysLeft, trialProgress } from '../planFigures';

interface ProTrialProps {
  plan: CreatorPlan;
  /** The creator means to pay for Pro. */
  stay: boolean;
  /**
   * Gets true from the upgrade option and false from the other; the marks move only once the
   * parent passes the new stay back.
   */
  onStay: (stay: boolean) => void;
  /**
   * Days left and progress are both worked out from this one moment, so they cannot disagree
   * within a render.
   */
  now: number;
}

export function ProTrial({ plan, stay, onStay, now }: ProTrialProps) {
  const { manageTab, proTrial } = useStrings();
  const texts = manageTab.planState;
  const { freeBps, proBps } = membershipFee(plan);
  // From one day down, zero included, the card's heading changes to the last-day text.
  const daysLeft = trialDaysLeft(plan, now);
  const day = planDay(plan.planRenewsAt);
  return (
    <Stack>
      <PlanCard
        kicker={daysLeft <= 1 ? proTrial.lastDay : proTrial.kick}
        big={texts.daysN(daysLeft)}
        small={texts.left}
        line={proTrial.line(day, feePct(freeBps))}
      >
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${Math.round(trialProgress(plan, now) * 100)}%` }]} />
        </View>
      </PlanCard>
      <SectionLabel text={texts.optionsHead} />
      <ChooseOne>
        <Option
          title={proTrial.upgrade}
          meta={proTrial.upgradeMeta(wholeRupees(plan.pricePaise), feePct(proBps))}
          on={stay}
          onPress={() => onStay(true)}
        />
        <Option
          title={proTrial.doNothing}
          meta={proTrial.doNothingMeta(day)}
          on={!stay}
          onPress={() => onStay(false)}
        />
      </ChooseOne>
      <CustomPlans />
    </Stack>
  );
}

/**
 * The fill has the track's height and radius, and its width is set inline as a whole percentage: a
 * progress of 0.456 becomes 46%.
 */
const styles = StyleSheet.create({
  track: { height: 6, marginTop: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.3)' },
  fill: { height: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
});
