/*
 * Sorts a community's subscriptions into three tabs, failed, due soon and saved, and lists those
 * of the chosen one. The outer component loads them, the inner one groups them by the present time
 * and keeps the choice of tab. A press on a row leads to the plans page with that subscriber in
 * the route. Below the list stand the rules by which the tabs are filled and, on the failed tab,
 * what happens after a failed payment.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { useStrings } from '@/core/locale/useStrings';
import { renewalsQuery } from '@/core/queries/sales';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import {
  ManageMoney07Block3 as RenewalTabs,
  ManageMoney07Row as RenewalRow,
  ManageMoney07Section1 as WhenPaymentFails,
} from './designs/ManageMoney07';
import { GRACE_DAYS, RENEWAL_TABS, renewalTabOf } from './planFigures';
import { RowCard, SectionHeading, SettingRow, StatusTag } from './renewalPieces';
import { memberName, photoOf, subscriberMeta, subscribersOf } from './subscribers';

/** The plans whose next payment needs a look: it failed, comes soon, or nearly did not come. */
export function Renewals() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const { titleRenewals, purposeMonthlyPlansThat } = useStrings().convMoney.manageMoney07;
  // The same query as on the plans page, so both share one cache entry and what one has loaded is
  // there for the other.
  const query = useQuery(renewalsQuery(id));
  return (
    <ManagePage title={titleRenewals} communityId={id} purpose={purposeMonthlyPlansThat}>
      {query.data ? <Lists communityId={id} subs={query.data} /> : <ListState query={query} />}
    </ManagePage>
  );
}

function Lists({ communityId, subs }: { communityId: string; subs: readonly CommunitySubscription[] }) {
  const router = useRouter();
  const strings = useStrings();
  const { convMoney, plans } = strings;
  const words = plans.renewals;
  const now = useNow();
  // A position, not a key: the control reports which segment was pressed, so `RENEWAL_TABS` has to
  // keep the order of its segments. The first one is open at the start.
  const [seg, setSeg] = useState(0);
  const tab = RENEWAL_TABS[seg]!;
  // Grouped once for all tabs, so counts and rows come from the same result and cannot disagree.
  // The time is part of the rule, so a subscription may change its tab without any change in its
  // data.
  const lists = Map.groupBy(subscribersOf(subs), ({ sub }) => renewalTabOf(sub, now));
  // A tab without subscriptions has no entry in the map at all, hence the 0 here and the empty
  // list below.
  const countOf = (key: typeof tab) => lists.get(key)?.length ?? 0;
  const shown = lists.get(tab) ?? [];
  // The counts stay on show for all three tabs, whichever is open. An empty tab gets a note with
  // words of its own in place of the card. The steps after a failed payment name the same
  // `GRACE_DAYS` as the plans page, so the two texts agree.
  return (
    <Stack>
      <RenewalTabs
        failedCount={countOf('failed')}
        dueSoonCount={countOf('due')}
        savedCount={countOf('saved')}
        seg={seg}
        onSeg={setSeg}
      />
      {shown.length > 0 ? (
        <Card kind="list">
          {shown.map((each) => (
            <RenewalRow
              wrap
              key={each.sub.id}
              row={{
                text: memberName(each.sub),
                meta: subscriberMeta(each, strings),
                lead: photoOf(each.sub),
              }}
              right={<StatusTag sub={each.sub} tab={tab} />}
              onOpen={() => router.push(`/community/${communityId}/plans?subscriber=${each.sub.id}`)}
            />
          ))}
        </Card>
      ) : (
        <Note tone="meta" kitIcon="check" text={words.none[tab]} />
      )}
      {tab === 'failed' ? (
        <WhenPaymentFails
          steps={[
            { title: words.retry, meta: words.retryMeta },
            { title: words.tell },
            { title: words.close, meta: words.closeMeta(GRACE_DAYS) },
          ]}
        />
      ) : null}
      <View style={{ gap: 10, marginTop: 12 }}>
        <SectionHeading
          title={words.rules}
          trailing={
            <Button
              variant="mini"
              miniTone="w"
              title={words.offers}
              onPress={() => router.push(`/community/${communityId}/plans`)}
            />
          }
        />
        <RowCard>
          <SettingRow title={convMoney.manageMoney07.segDueSoon} hint={words.dueRule} />
          <SettingRow last title={convMoney.manageMoney07.segSaved} hint={words.savedRule} />
        </RowCard>
      </View>
    </Stack>
  );
}
