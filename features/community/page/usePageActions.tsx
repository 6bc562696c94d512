import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { CommunitySummary } from '@/contract/community';
import { lazyPart } from '@/core/boot/lazyPart';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { inviteLink, useShareCommunity } from '@/features/share/shareCommunity';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { TopButton } from '@/kit/buttons/TopButton';
import { useWideKind } from '@/kit/layout/windowKind';
import type { SheetListItem } from '@/kit/sheet/SheetList';
import type { Spot } from '@/shell/covers/CoverSwitch';
import { toHref } from '@/shell/toHref';

import { recentGroupsQuery } from '../groups/recentGroups';
import { SwitchCommunity } from '../switcher/SwitchCommunity';
import type { SectionSpy } from './sectionSpy';

const CreateMenu = lazyPart(async () => (await import('@/shell/create/CreateMenu')).CreateMenu);
const GroupInviteSheet = lazyPart(async () => (await import('../groups/GroupInviteSheet')).GroupInviteSheet);

type Shown = { kind: 'more' | 'create' | 'invite' } | { kind: 'switch'; at: Spot | null; section: string };

interface PageActionsOptions {
  community: CommunitySummary;
  creator: boolean;
  inTab: boolean;
  spy: SectionSpy;
}

/** The buttons of a community's header, and the menus and sheets that they open. */
export function usePageActions({ community, creator, inTab, spy }: PageActionsOptions) {
  const { id, name, handle, communityStatus } = community;
  const { community: words, shell } = useStrings();
  const { page } = words;
  const router = useWarmRouter();
  const client = useQueryClient();
  const shareCommunity = useShareCommunity();
  const isTablet = useWideKind() === 'tablet';
  const { data: hasArchived } = useQuery({
    ...recentGroupsQuery(id),
    select: (groups) => groups.some(({ archivedAt }) => archivedAt),
  });
  const [shown, setShown] = useState<Shown | null>(null);
  const isOpen = communityStatus !== 'suspended';
  // A content manager makes things here, too; who may settle the groups need not.
  const mine = useMine(id);
  const makesContent = mine?.teamRole === 'content_manager';
  const creates = isOpen && (creator || makesContent);
  const makesGroups = useMay(id)('settings.manage') && isOpen;
  const record = useCommunity(id).data;
  // Its creator pays for it, and has the page among the tools.
  const reward = mine && !creator && isOpen ? (record?.referralReward ?? undefined) : undefined;
  const close = () => setShown(null);
  const opens = (kind: 'more' | 'create' | 'invite') => () => setShown({ kind });
  const goes = (tail: string) => () => router.push(toHref(`/(app)/community/${id}/${tail}`));
  const share = isTablet
    ? opens('invite')
    : async () => shareCommunity({ ...community, url: await inviteLink(client, community) });

  const items: (SheetListItem | false | undefined)[] = [
    { key: 'about', icon: 'info', label: page.aboutCommunity, onPress: goes('about') },
    { key: 'share', icon: 'shareArrow', label: words.rest.share, onPress: share },
    reward && {
      key: 'friends',
      icon: 'gift',
      label: page.bringFriends(reward.joinRewardCredits),
      onPress: goes('referrals'),
    },
    makesGroups && { key: 'new', icon: 'plus', label: page.newGroup, onPress: goes('groups/new') },
    hasArchived && {
      key: 'archived',
      icon: 'archive',
      label: page.archived,
      onPress: goes('groups/archived'),
    },
  ];
  const compactActions = (
    <>
      {creates ? (
        <TopButton solid kitIcon="plus" label={shell.home.create} onPress={opens('create')} />
      ) : null}
      <TopButton kitIcon="more" label={page.more} onPress={opens('more')} />
    </>
  );
  return {
    openSwitcher: (at: Spot | null) =>
      setShown({ kind: 'switch', at, section: spy.store.getState().selected }),
    openAbout: goes('about'),
    /** There a member writes to them, also to one who has no page yet. */
    openCreator:
      record && !creator && (record.creatorHandle || mine)
        ? () =>
            router.push(
              toHref(
                record.creatorHandle
                  ? `/discover/creator/${record.creatorHandle}?via=${id}`
                  : `/community/${id}/dm`,
              ),
            )
        : undefined,
    compactActions,
    actions: (
      <>
        <TopButton kitIcon="shareArrow" label={words.rest.share} onPress={share} />
        {compactActions}
      </>
    ),
    overlays: (
      <>
        {shown?.kind === 'switch' ? (
          <SwitchCommunity
            open
            onClose={close}
            currentId={id}
            section={shown.section}
            anchor={shown.at}
            inPlace={inTab}
          />
        ) : null}
        {shown?.kind === 'more' ? (
          <MoreMenu open onClose={close} items={items.flatMap((item) => item || [])} />
        ) : null}
        {shown?.kind === 'invite' ? (
          <GroupInviteSheet open onClose={close} communityName={name} handle={handle} />
        ) : null}
        {creates ? (
          <CreateMenu
            open={shown?.kind === 'create'}
            onClose={close}
            communityId={id}
            communityName={name}
            prefer={id}
          />
        ) : null}
      </>
    ),
  };
}
