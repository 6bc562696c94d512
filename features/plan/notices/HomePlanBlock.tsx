/*
 * Chooses at most one notice about the plan for the home page. homePlanCard names the card, and
 * the switch fills in its words from the plan's dates and fees. Nothing shows until the plan has
 * loaded, or when no card applies.
 */
import { useQuery } from '@tanstack/react-query';

import type { CreatorPlan } from '@/contract/plans';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { useNow } from '@/kit/useNow';

import { feePct, membershipFee, planDay, trialDaysLeft, worthOfPro } from '../planFigures';
import { homePlanCard } from '../planView';
import { NoticeCard } from './NoticeCard';
import { PlanSavingBanner } from './PlanSavingBanner';

/**
 * The one card built here that can be dismissed; the saving banner brings its own dismissal.
 */
function PlanWelcomeCard({ plan }: { plan: CreatorPlan }) {
  const texts = useStrings().growth.plan;
  const { freeBps, proBps } = membershipFee(plan);
  return (
    <NoticeCard
      onHome
      title={texts.welcomeTitle}
      hint={texts.welcomeBody(feePct(freeBps), feePct(proBps))}
      dismiss={{ notice: 'welcome', label: texts.gotIt }}
    />
  );
}

/** Where a creator stands with the plan, at the foot of home. */
export function HomePlanBlock() {
  const { growth, manageTab, proTrial } = useStrings();
  const { planState } = manageTab;
  const now = useNow();
  const { data: plan } = useQuery(planQuery());
  if (!plan) return null;
  // Empty when the plan has no renewal date.
  const day = planDay(plan.planRenewsAt);
  const freeFee = feePct(membershipFee(plan).freeBps);
  switch (homePlanCard(plan)) {
    case 'trial':
      return (
        <NoticeCard
          onHome
          title={growth.plan.homeTrial(planState.daysN(trialDaysLeft(plan, now)))}
          hint={proTrial.line(day, freeFee)}
        />
      );
    case 'pro': {
      // An empty day stays empty here instead of being put into a sentence, and NoticeCard then
      // leaves the hint out.
      const until = day && (plan.autoRenews ? planState.renews : planState.ends)(day);
      // In grace the date gives way to the line about the failed payment.
      return (
        <NoticeCard
          onHome
          title={growth.plan.homePro}
          hint={plan.status === 'grace' ? planState.failedLine : until}
        />
      );
    }
    case 'trialEnded':
      // Falls back to the plain free fee when there is neither a net saving nor a break-even point
      // to tell of.
      return (
        <NoticeCard
          onHome
          title={planState.trialEnded}
          hint={worthOfPro(plan, growth.plan) ?? growth.plan.homeFee(freeFee)}
        />
      );
    case 'welcome':
      return <PlanWelcomeCard plan={plan} />;
    // Enabled outright because the plan is already loaded; the banner still makes its own checks
    // on it.
    case 'saving':
      return <PlanSavingBanner enabled onHome />;
    default:
      return null;
  }
}
