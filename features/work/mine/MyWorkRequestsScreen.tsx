/*
 * Lists the member's work requests with a status word each, those that need the member first,
 * under chips that narrow the list. The query's rows are cut by community, then sorted by byWord,
 * then cut by isInChip; the header name, the count on the chip and the choice of empty text come
 * from the list before the chip cut. wordOf stands behind the order, the filter, the count and the
 * look of a row, so these agree with each other.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { MyWorkRow } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { myWorkQuery } from '@/core/queries/work';
import { StatusWord } from '@/features/market/orders/StatusWord';
import { Card } from '@/kit/cards/Card';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import {
  BuyMto12Chips as RequestChips,
  BuyMto12Header as RequestsHeader,
  BuyMto12Row as RequestRow,
} from '../designs/BuyMto12';
import { byWord, CHIPS, isInChip, metaOf, titleOf, wordOf, WORDS } from './workWord';

/** What I asked creators to make for me; with a community, only what its creator makes. */
export function MyWorkRequestsScreen({ communityId }: { communityId?: string }) {
  const { convWork, work } = useStrings();
  const back = usePaneBack();
  const [chip, setChip] = useState(0);
  const query = useQuery(myWorkQuery());
  // Without data this is an empty list, and the ListState below is given the query to go by.
  const all = query.data?.requests.filter((row) => !communityId || row.communityId === communityId) ?? [];
  // The chip is kept as an index into CHIPS, and an index outside it falls back to 'all'.
  const picked = CHIPS[chip] ?? 'all';
  const shown = byWord(all).filter((row) => isInChip(row, picked));
  const needs = all.filter((row) => wordOf(row) === 'needs').length;
  // The name is borrowed from the first request left, so a community without requests has no name
  // here and the plain title is shown.
  const name = communityId && all[0]?.communityName;
  // The text for a single chip makes sense only when other chips still hold requests. The first
  // test also rules out 'all' as a key of mineNoneIn.
  const empty =
    picked === 'all' || all.length === 0 ? (
      <EmptyState kitIcon="palette" title={work.mineNone} />
    ) : (
      <EmptyState kitIcon="palette" title={work.mineNoneIn[picked]} />
    );
  return (
    <ActionScreen
      top={
        name ? (
          <RequestsHeader subPart={name} onBack={back} />
        ) : (
          <SubTop title={convWork.buyMto12.titleMyOrders} onBack={back} />
        )
      }
    >
      <Stack style={{ paddingTop: 12 }}>
        {all.length > 0 ? (
          <RequestChips chip={chip} chipCounts={[undefined, needs || undefined]} onChip={setChip} />
        ) : null}
        {shown.length > 0 ? (
          <Card kind="list">
            {shown.map((row) => (
              <MyRequest key={row.id} row={row} isScoped={communityId !== undefined} />
            ))}
          </Card>
        ) : (
          <ListState query={query} empty={empty} />
        )}
      </Stack>
    </ActionScreen>
  );
}

/**
 * Without a word there is no look either, so the tile and the status word are left out, while the
 * title, the meta line and the way to the request remain. The spoken label joins title, word and
 * status, and skips what is missing.
 */
function MyRequest({ row, isScoped }: { row: MyWorkRow; isScoped: boolean }) {
  const router = useRouter();
  const strings = useStrings();
  const { word: words, status } = strings.work;
  const word = wordOf(row);
  const look = word && WORDS[word];
  const text = titleOf(row);
  return (
    <RequestRow
      wrap
      it={{
        text,
        meta: metaOf(strings, row, isScoped),
        lead: look && { k: 'tile', icon: look.icon, tone: look.tile },
      }}
      aria-label={[text, word && words[word], status[row.status]].filter(Boolean).join(', ')}
      right={look && <StatusWord text={words[word]} tone={look.tag} />}
      onOpen={() => router.push(toHref(`/community/${row.communityId}/work/${row.id}`))}
    />
  );
}
