/*
 * Holds the two pages for a creator who is losing Pro or has lost it: one for a failed payment,
 * one for being back on the free plan. Both show the same list of what changes, the membership fee
 * and the chat storage limit, and the storage row compares that limit with the creator's fullest
 * community. Only the second page has a payment button of its own; the first leaves that to
 * ProFailedBar.
 */
import { useQueries } from '@tanstack/react-query';

import type { CreatorPlan } from '@/contract/plans';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { chatStorageQuery } from '@/core/queries/chatStorage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';

import { PlanCard } from '../PlanCard';
import { feePct, membershipFee, planDay, storageText, worthOfPro } from '../planFigures';
import { trialJustEnded } from '../planView';
import type { PlanActions } from '../usePlanActions';

/** What the fullest of my own communities holds in chat files; null while that is not known. */
function useMostUsedBytes() {
  const own = useMyCommunities().all.filter(({ role }) => role === 'creator');
  const reads = useQueries({ queries: own.map(({ id }) => chatStorageQuery(id)) });
  // Reads without data fall away, while a real 0 stays: undefined, 0 and 500 become 0 and 500, so
  // the answer is 500. The figure can therefore rise as more reads arrive.
  const used = reads.flatMap(({ data }) => data?.usedBytes ?? []);
  // Math.max of an empty list is -Infinity, hence null when nothing has been read.
  return used.length > 0 ? Math.max(...used) : null;
}

function WhatChanges({ plan }: { plan: CreatorPlan }) {
  const { growth, manageTab } = useStrings();
  const texts = manageTab.planState;
  const { freeBps, proBps } = membershipFee(plan);
  const usedBytes = useMostUsedBytes();
  // Use exactly at the free limit is not over it, and unknown use is not either; in that case the
  // row shows no figure at all.
  const isOver = usedBytes !== null && usedBytes > plan.chatMediaBytes.free;
  return (
    <Card kind="list" divided>
      <Row
        leading={<KitTile icon="percent" tone="orange" />}
        title={texts.feeRises(feePct(proBps), feePct(freeBps))}
        meta={growth.plan.kinds.subscription}
        wrap
      />
      <Row
        leading={<KitTile icon="image" tone={isOver ? 'red' : 'blue'} />}
        title={texts.storageFalls(storageText(plan.chatMediaBytes.free))}
        meta={
          usedBytes === null
            ? undefined
            : (isOver ? texts.storageOver : texts.storageUsed)(storageText(usedBytes))
        }
        wrap
      />
    </Card>
  );
}

/** A payment has failed, and Pro runs on for a few days. */
export function ProFailed({ plan }: { plan: CreatorPlan }) {
  const texts = useStrings().manageTab.planState;
  return (
    <Stack>
      <PlanCard
        kicker={texts.failedKick}
        big={wholeRupees(plan.pricePaise)}
        small={texts.due}
        line={texts.failedLine}
      />
      <SectionLabel text={texts.failedHead} />
      <WhatChanges plan={plan} />
    </Stack>
  );
}

export function BackOnFree({ plan, actions }: { plan: CreatorPlan; actions: PlanActions }) {
  const { growth, manageTab } = useStrings();
  const texts = manageTab.planState;
  // May be empty, and then the golden note is left out.
  const worth = worthOfPro(plan, growth.plan);
  // A trial that has just ended gets a text without a day; otherwise the day that Pro ended is
  // named.
  const ended = trialJustEnded(plan) ? texts.trialEnded : texts.proEnded(planDay(plan.planRenewsAt));
  return (
    <Stack>
      <PlanCard kicker={ended} big={texts.backKick} />
      <SectionLabel text={texts.backHead} />
      <WhatChanges plan={plan} />
      {worth ? <Note tone="gold" kitIcon="star" text={worth} /> : null}
      <Button
        title={growth.plan.upgradeAt(wholeRupees(plan.pricePaise))}
        disabled={actions.busy}
        onPress={actions.onPay}
      />
    </Stack>
  );
}
