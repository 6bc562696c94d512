import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Challenge } from '@/contract/challenge';
import type { MemberPickList } from '@/contract/picks';
import { memberPicksQuery } from '@/core/queries/memberPicks';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { CheckinCard } from '../../chat/challenge/CheckinCard';
import { CompactPicks } from '../../chat/picks/CompactPicks';

const challenge = {
  id: 'sample',
  title: 'Ten days by the river',
  days: 10,
  today: 5,
  checkedInToday: 3,
  todayCheckins: [
    {
      id: 'a',
      alias: 'Neha K',
      note: 'Two rounds of the park, one of them on purpose',
      cheers: 4,
      cheered: false,
    },
    { id: 'b', alias: 'Rohit', note: 'With the dog. The dog won.', cheers: 2, cheered: true },
    { id: 'c', alias: 'Arjun', note: null, cheers: 0, cheered: false, isMe: true },
  ],
  me: { streak: 3, completedDays: [1, 3, 4, 5], doneToday: true },
} as unknown as Challenge;

const picks = {
  comparisons: [{ id: 'a', question: 'Which shoe for wet roads?', totalVotes: 48 }],
  deals: [{ id: 'b', title: 'Steel bottle, 750 ml', pricePaise: 35_000 }],
  picks: [{ id: 'c', title: 'Socks that stay up', pricePaise: null }],
} as unknown as MemberPickList;

function Samples() {
  const client = useQueryClient();
  useState(() => client.setQueryData(memberPicksQuery('sample', 'sample').queryKey, picks));
  return (
    <>
      <Sample label="Challenge">
        <CheckinCard communityId="sample" challenge={challenge} />
      </Sample>
      <Sample label="Picks">
        <CompactPicks communityId="sample" groupId="sample" creatorFirst="Meera" />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'ChatExtras', Samples };
