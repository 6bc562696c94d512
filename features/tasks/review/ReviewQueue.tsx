/*
 * Shows a community's sent work under four filter chips and opens a submission when its row is
 * pressed. The chip chooses the query, whose answer brings both the rows and the counts on the
 * chips. The rows are a component of their own, because the page of a single task lists its sent
 * work in the same way.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { QueueFilter, Submission } from '@/contract/tasks';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { queueQuery } from '@/core/queries/tasks';
import { KitTile } from '@/kit/cards/KitTile';
import type { RowItem } from '@/kit/design/RowItem';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { usePageWords } from '../send/pieces';
import {
  ManageSell48Card as SentWorkRows,
  ManageSell48Chips as SentWorkChips,
  ManageSell48Header as SentWorkHeader,
  ManageSell48Note as WhatBegunMeans,
} from './ManageSell48';
import { queueLine } from './queueLine';
import { useMoreWork } from './useMoreWork';
import { WorkLeft } from './WorkLeft';

/**
 * The place in this list is the number of the chip, and the counts are passed in the same order. A
 * new filter has to be added at the same place in both.
 */
const FILTERS: readonly QueueFilter[] = [{}, { status: 'reviewing' }, { status: 'returned' }, { late: true }];

/** Sent work that waits for its reviewers, and what they did with it. */
export function ReviewQueue({ communityId }: { communityId: string }) {
  const back = usePaneBack();
  const words = useStrings().tasks.review;
  const { name } = usePageWords(communityId);
  // Undefined until somebody chooses, so that the page can still settle on a chip when the counts
  // arrive.
  const [picked, setChip] = useState<number>();
  // What has a first comment waits as much as what is new.
  const first = useQuery(queueQuery(communityId, FILTERS[0])).data?.counts;
  // A choice wins. Otherwise the second chip opens only if nothing is new and something has been
  // begun: 0 submitted and 3 reviewing give 1, while counts that are still loading give 0.
  const chip = picked ?? (first?.submitted === 0 && first.reviewing > 0 ? 1 : 0);
  const { query, data, left } = useMoreWork(chip, (most) => queueQuery(communityId, FILTERS[chip], most));
  const { submitted, reviewing, returned, late } = data?.counts ?? {};
  const list = data?.submissions ?? [];
  // The rows are keyed by chip, so another filter mounts them anew and their gradual drawing
  // starts over.
  return (
    <ProgramActionScreen top={<SentWorkHeader subPart={name} onBack={back} />}>
      <SentWorkChips chip={chip} chipCounts={[submitted, reviewing, returned, late]} onChip={setChip} />
      {list.length === 0 ? (
        <ListState
          query={query}
          empty={<EmptyState kitIcon="check" title={words.none} body={words.noneBody} />}
        />
      ) : (
        <SentWork key={chip} communityId={communityId} sent={list} />
      )}
      <WorkLeft shown={list.length} {...left} />
      {chip === 0 && list.length > 0 ? <WhatBegunMeans /> : null}
    </ProgramActionScreen>
  );
}

interface SentWorkProps {
  communityId: string;
  sent: readonly Submission[];
}

/** Rows of sent work; each opens its review. */
export function SentWork({ communityId, sent }: SentWorkProps) {
  const router = useRouter();
  const strings = useStrings();
  const { review, open: openWord } = strings.tasks;
  const open = ({ key }: RowItem) => router.push(toHref(`/community/${communityId}/submissions/${key}`));
  // Long lists are drawn in steps; only this many rows are built for now.
  const drawn = useProgressiveCount(sent.length);
  const rows1 = sent.slice(0, drawn).map((each, index): RowItem => {
    // New work is marked unread and gets the main button to start; anything later is merely
    // opened. Both lead to the same page.
    const isNew = each.status === 'submitted';
    return {
      key: each.id,
      text: dotted(each.participantName, each.memberName ?? each.alias),
      meta: queueLine(each, strings),
      unread: isNew,
      leadNode: <MemberMark s={each} index={index} />,
      action: { label: isNew ? review.start : openWord, primary: isNew },
    };
  });
  return <SentWorkRows rows1={rows1} onOpen={open} onAction={open} />;
}

const TONES = ['green', 'blue', 'orange', 'violet', 'red'] as const;

function MemberMark({ s, index }: { s: Submission; index: number }) {
  const name = s.memberName ?? s.alias;
  if (s.memberAvatarKey) return <PersonPhoto name={name} uri={publicAssetUrl(s.memberAvatarKey)} size={40} />;
  // Spreading the name splits it by code points, so a first letter outside the basic range is not
  // cut in half. Tones repeat after five: index 7 gets the third, orange.
  return <KitTile round size={40} letters={[...name][0]?.toUpperCase()} tone={TONES[index % TONES.length]} />;
}
