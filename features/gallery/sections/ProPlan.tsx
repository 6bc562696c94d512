import { useState } from 'react';

import type { CreatorPlan } from '@/contract/plans';
import { ProComp } from '@/features/plan/states/ProComp';
import { ProPending } from '@/features/plan/states/ProPending';
import { ProTrial } from '@/features/plan/states/ProTrial';
import { BackOnFree, ProFailed } from '@/features/plan/states/WithoutPro';
import { BuyPay20, buyPay20Demo } from '@/features/purchases/invoice/BuyPay20';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useNow } from '@/kit/useNow';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

const pro: CreatorPlan = {
  plan: 'pro',
  status: 'active',
  pricePaise: 99900,
  planStartedAt: inDays(-10),
  planRenewsAt: inDays(4),
  autoRenews: false,
  autoRenewAvailable: true,
  mandateStatus: 'none',
  fees: [{ kind: 'subscription', freeBps: 1000, proBps: 500 }],
  chatMediaBytes: { free: 2 * 1024 ** 3, pro: 50 * 1024 ** 3 },
  trialDays: 14,
  proTrialDays: 14,
  estimatedMonthlySavingPaise: 42000,
  showWelcome: false,
  showSaving: false,
  trialEnded: false,
  trial: { outcome: 'none' },
};

const free: CreatorPlan = { ...pro, plan: 'free', planRenewsAt: inDays(-3) };

const nothing = () => undefined;
const actions = { busy: false, onPay: nothing, onAutoRenew: nothing, onAskOff: nothing };

/** The states of a creator's plan that nobody in the demo world is in. */
function Samples() {
  const [stay, setStay] = useState(true);
  const now = useNow();
  return (
    <>
      <Sample label="Trial">
        <ProTrial plan={pro} stay={stay} onStay={setStay} now={now} />
      </Sample>
      <Sample label="Renewal waits">
        <ProPending plan={pro} />
      </Sample>
      <Sample label="Given free">
        <ProComp plan={pro} />
      </Sample>
      <Sample label="Payment failed">
        <ProFailed plan={pro} />
      </Sample>
      <Sample label="Back on Free">
        <BackOnFree plan={free} actions={actions} />
      </Sample>
      <Sample label="An access check" style={{ paddingBottom: 96 }}>
        <BuyPay20 {...buyPay20Demo} />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'ProPlan', Samples };
