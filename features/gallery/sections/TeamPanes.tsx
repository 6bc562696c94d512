/*
 * Shows panes for running a team: a hidden member with its card, the members who go quiet, and a
 * group's settings. The first two use fixed data, while the settings need a community that the
 * person created and a group in it. Each pane sits in a box of fixed height, since here it has no
 * window to fill.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { MemberBlock } from '@/contract/members';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { groupsQuery } from '@/core/queries/groups';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { BlockCard } from '../pieces/members/BlockCard';
import { BlockRow } from '@/features/team/hidden/HiddenMembers';
import { GroupSettingsView } from '@/features/team/settings/GroupSettings';
import { ManageMem04, manageMem04Demo } from '../../inbox/tools/quiet/ManageMem04';

/**
 * A made-up member, so the row and card can be shown without blocking anyone.
 */
const block: MemberBlock = { membershipId: 'm', alias: 'Member 4821', blockedAt: '2026-01-05T09:00:00.000Z' };

function SettingsPane({ communityId }: { communityId: string }) {
  // Takes the first group. While the query loads, or when the community has no groups, this is
  // undefined and the labelled box stays empty.
  const group = useQuery(groupsQuery(communityId)).data?.[0];
  return (
    <Sample label="A group’s settings in a pane">
      <View style={{ height: 640 }}>
        {group && (
          <GroupSettingsView embedded communityId={communityId} groupId={group.id} onBack={() => undefined} />
        )}
      </View>
    </Sample>
  );
}

function Samples() {
  const run = useMyCommunities().all.find(({ role }) => role === 'creator');
  // Starts with the member chosen, so the card is filled from the outset. After leaving, the card
  // gets null and the row loses its mark until it is pressed again.
  const [chosen, setChosen] = useState<MemberBlock | null>(block);
  // Going back and unblocking both end here, so unblocking in this sample only clears the choice.
  const leave = () => setChosen(null);
  return (
    <>
      <Sample label="A hidden member and its pane">
        <BlockRow first last block={block} selected={chosen !== null} onPress={setChosen} />
        <View style={{ height: 260 }}>
          <BlockCard block={chosen} onBack={leave} onUnblock={leave} />
        </View>
      </Sample>
      <Sample label="Members who go quiet">
        <View style={{ height: 640 }}>
          <ManageMem04 {...manageMem04Demo} />
        </View>
      </Sample>
      {run && <SettingsPane communityId={run.id} />}
    </>
  );
}

export const section: GallerySection = { title: 'TeamPanes', Samples };
