/*
 * Lets the creator choose between the free plan and a Pro trial, and lists the documents that
 * creating the community accepts. `mayTryPro` decides between the two choices and a note about the
 * plan the creator is on. The choice is held by the caller and changed through `onPlan`; the
 * documents open in the browser and are not ticked one by one.
 */
import { View } from 'react-native';

import { PRO_TRIAL_DAYS } from '@/auth/landing/useStartIntent';
import type { ConsentDocument } from '@/contract/consent';
import type { CreatorPlan } from '@/contract/plans';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { SelectTile } from '@/kit/choices/SelectTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { legalUrl, markOf, titleOf } from '@/shell/consent/consentDocuments';

import { mayTryPro, type Wizard } from './wizard';

interface PlanStepProps {
  /** What the creator has already, once that is read. */
  own: CreatorPlan | undefined;
  plan: Wizard['plan'];
  onPlan: (plan: Wizard['plan']) => void;
  /** What is accepted by creating the community. */
  documents: readonly ConsentDocument[];
}

/**
 * Stands in for the choice when no trial is to be had. That includes a creator on the free plan
 * with a `planRenewsAt`, who is shown the free rates.
 */
function OwnPlan({ plan, fees }: CreatorPlan) {
  const { createCommunity, growth } = useStrings();
  const isPro = plan === 'pro';
  // Fees come in hundredths of a percent: 250 becomes 2.5. The note then names the lowest and the
  // highest of them.
  const percent = fees.map(({ freeBps, proBps }) => (isPro ? proBps : freeBps) / 100);
  return (
    <Note
      kitIcon="info"
      text={
        plan === 'custom'
          ? `${growth.plan.customKick} · ${growth.plan.customLine}`
          : createCommunity.plans.youAreOn(isPro, Math.min(...percent), Math.max(...percent))
      }
    />
  );
}

/**
 * While `own` is still undefined the two tiles are shown, so the step can be used before the plan
 * is read.
 */
export function PlanStep({ own, plan, onPlan, documents }: PlanStepProps) {
  const texts = useStrings().createCommunity;
  const locale = useLocale();
  // Stays empty until the plan is read. The general line is shown then, since `Math.min` of
  // nothing would give Infinity.
  const fees = own?.fees.map(({ freeBps }) => freeBps / 100) ?? [];
  return (
    <>
      {own && !mayTryPro(own) ? (
        <OwnPlan {...own} />
      ) : (
        <View role="radiogroup" aria-label={texts.planTitle} style={{ gap: 10 }}>
          <SelectTile
            title={texts.plans.free}
            subtitle={
              fees.length > 0
                ? texts.plans.freeFees(Math.min(...fees), Math.max(...fees))
                : texts.plans.freeLine
            }
            selected={plan === 'free'}
            onPress={() => onPlan('free')}
          />
          <SelectTile
            title={texts.plans.pro(PRO_TRIAL_DAYS)}
            subtitle={texts.plans.proLine}
            selected={plan === 'pro'}
            onPress={() => onPlan('pro')}
          />
        </View>
      )}
      {documents.length > 0 ? (
        <View>
          <SectionLabel first text={texts.agree} sub={texts.agreeLine} />
          <Card kind="list" divided>
            {documents.map((document) => (
              <Row
                key={document.key}
                role="link"
                chevron
                leading={<KitTile {...markOf(document.key)} />}
                title={titleOf(document, locale)}
                onPress={() => void openInBrowser(legalUrl(document.url, locale))}
              />
            ))}
          </Card>
        </View>
      ) : null}
    </>
  );
}
