/*
 * Shows the current community as a card and, if there are others, opens a sheet to pick one of
 * them. Picking hands the id to the shared choice of community and closes the sheet; this
 * component keeps only whether the sheet is open. Without others, the press opens the community's
 * own page.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { logoOf } from '@/shell/communities/communityLook';

import { ManageSwitchCard } from './ManageSwitchCard';

interface CommunitySwitchProps {
  community: MyCommunity;
  /**
   * Must leave out the current community: the sheet puts that one first itself, and a repeated id
   * would give two entries the same key.
   */
  others: readonly MyCommunity[];
}

/** The community that the page is about; with several of them, a press leads to the others. */
export function CommunitySwitch({ community, others }: CommunitySwitchProps) {
  const { creatorMenu, shell } = useStrings();
  const router = useRouter();
  const { pick } = useRunCommunities();
  const [open, setOpen] = useState(false);
  const { contentManagerFor, members, moderatorFor } = shell.home;
  // A creator sees the number of members, staff see whose community they help with. Any team role
  // other than content manager reads as moderator.
  const roleIn = ({ role, teamRole, creatorName, memberCount }: MyCommunity) => {
    if (role === 'creator') return members(memberCount);
    return (teamRole === 'content_manager' ? contentManagerFor : moderatorFor)(creatorName);
  };
  return (
    <>
      <ManageSwitchCard
        name={community.name}
        logo={logoOf(community)}
        of={community}
        meta={roleIn(community)}
        onPress={() => (others.length ? setOpen(true) : router.push(`/(app)/community/${community.id}`))}
      />
      <Sheet open={open} onClose={() => setOpen(false)} title={creatorMenu.pick} wide="short">
        <SheetList
          items={[community, ...others].map((each) => ({
            key: each.id,
            label: each.name,
            meta: roleIn(each),
            picked: each === community,
            onPress: () => {
              pick(each.id);
              setOpen(false);
            },
          }))}
        />
      </Sheet>
    </>
  );
}
