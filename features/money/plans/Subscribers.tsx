/*
 * Lists a community's subscribers under status chips, saves the listed ones to a file and opens
 * the invoices of one. A single query fills `all`; the chosen chip turns it into `shown` on each
 * render, and that feeds both the rows and the download. The state kept here is the chip's index
 * and the opened subscriber, whose Invoices stay mounted until they are closed.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { renewalsQuery } from '@/core/queries/sales';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import {
  ManageMoney14Card as SubscriberRows,
  ManageMoney14Chips as SubscriberChips,
  ManageMoney14Section1 as WhatWordsMean,
} from './designs/ManageMoney14';
import { Invoices } from './Invoices';
import {
  memberName,
  photoOf,
  saveSubscribers,
  STATUS_TAG,
  type Subscriber,
  SUBSCRIBER_FILTERS,
  subscriberMeta,
  subscribersOf,
  type SubscriberStatus,
} from './subscribers';

/** Who pays for a community's plans, with what comes next for each. */
export function Subscribers() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const strings = useStrings();
  const { convMoney, final1121Manage, plans: words } = strings;
  // What is left after the title and the download label holds the chip words, which tagWords uses
  // again, so a row's tag reads like its chip.
  const { titleSubscribers, labelDownload, ...chipWords } = convMoney.manageMoney14;
  const query = useQuery(renewalsQuery(id));
  // Without data this is empty, and the page hands the query to ListState together with the words
  // for a community that has no subscribers.
  const all = subscribersOf(query.data ?? []);
  // An index into SUBSCRIBER_FILTERS. The chips draw their labels in a fixed order and take counts
  // by position, so that list has to keep the same order: all, active, trial, past due, grace,
  // paused.
  const [chip, setChip] = useState(0);
  const [opened, setOpened] = useState<Subscriber | null>(null);
  // Also the key of FirstRows, so another chip mounts that list anew.
  const filter = SUBSCRIBER_FILTERS[chip];
  // Used by the legend's two rows. A status missing from the filters would give -1 and leave
  // `filter` undefined.
  const showOnly = (status: SubscriberStatus) => setChip(SUBSCRIBER_FILTERS.indexOf(status));
  // The download sends these rows, not all of them, and its button is gone when there are none.
  const shown = all.filter(({ status }) => filter === 'all' || status === filter);
  const save = useMutation({
    mutationFn: saveSubscribers,
    onSuccess: (count) => showToast(words.savedFile(count), { tone: 'done' }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const tagWords = {
    active: chipWords.chipActive,
    trialing: chipWords.chipTrial,
    past_due: chipWords.chipPastDue,
    grace: chipWords.chipGrace,
    paused: chipWords.chipPaused,
  };
  // The key has to be the subscription's id: onOpen gets the row back and finds the subscriber in
  // `all` by it.
  const rowOf = (each: Subscriber): RowItem => ({
    key: each.sub.id,
    text: memberName(each.sub),
    meta: subscriberMeta(each, strings),
    lead: photoOf(each.sub),
    ends: [{ k: STATUS_TAG[each.status], text: tagWords[each.status] }],
  });
  return (
    <ManagePage
      title={titleSubscribers}
      communityId={id}
      section={final1121Manage.sections.sell}
      right={
        shown.length > 0 ? (
          <TopButton kitIcon="download" label={labelDownload} onPress={() => save.mutate(shown)} />
        ) : undefined
      }
    >
      {all.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="users" title={words.noSubscribers} body={words.noSubscribersBody} />}
        />
      ) : (
        <Stack>
          <SubscriberChips
            chip={chip}
            onChip={setChip}
            chipCounts={SUBSCRIBER_FILTERS.map(
              (key) => all.filter(({ status }) => key === 'all' || status === key).length,
            )}
          />
          {shown.length > 0 ? (
            <FirstRows key={filter} rows={shown}>
              {(first) => (
                <SubscriberRows
                  rows1={first.map(rowOf)}
                  onOpen={({ key }) => setOpened(all.find(({ sub }) => sub.id === key) ?? null)}
                />
              )}
            </FirstRows>
          ) : (
            <Note tone="meta" kitIcon="info" text={words.noneOfKind} />
          )}
          <WhatWordsMean onRowRow1={() => showOnly('past_due')} onRowRow2={() => showOnly('grace')} />
        </Stack>
      )}
      {opened ? (
        <Invoices
          communityId={id}
          subscriptionId={opened.sub.id}
          name={memberName(opened.sub)}
          onClose={() => setOpened(null)}
        />
      ) : null}
    </ManagePage>
  );
}
