/*
 * Shows up to three small buttons for a group and runs what they start. One state names the open
 * sheet, so mute and invite can't both be open. Muting goes through a sheet to the mutation, while
 * unmuting calls it straight away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { isGroupMuted } from '@/features/chat/groups/isGroupMuted';
import { useGroupMute } from '@/features/chat/groups/useGroupMute';
import { useShareItem } from '@/features/share/useShareItem';
import { Button } from '@/kit/buttons/Button';
import { hideToast, showToast } from '@/kit/dialogs/showToast';
import { lateSheet } from '@/kit/sheet/lateSheet';

import type { GroupPage } from '../useGroupPage';

/**
 * The import sits inside a function, so loading this module doesn't load the sheet's. The same
 * goes for the invite sheet.
 */
const GroupMuteSheet = lateSheet(
  async () => (await import('@/features/chat/groups/GroupMuteSheet')).GroupMuteSheet,
);
const GroupInviteSheet = lateSheet(async () => (await import('../GroupInviteSheet')).GroupInviteSheet);

/** Mute, invite and share, under a group's name. */
export function GroupActions({ page, group }: { page: GroupPage; group: Group }) {
  const { about, chat, groupChat, community: communityWords } = useStrings();
  const { communityId, community, communityName } = page;
  const [sheet, setSheet] = useState<'mute' | 'invite' | null>(null);
  const close = () => setSheet(null);
  // A mute runs out without the group changing, so the check takes the time as well as the group.
  const muted = useTimely((now) => isGroupMuted(group, now));
  const mute = useGroupMute(communityId, group.id, {
    onDone: () => showToast(muted ? groupChat.unmuted : groupChat.muted, { tone: 'done' }),
    onError: () => showToast(chat.about.muteFailed, { tone: 'failed' }),
  });
  const shareItem = useShareItem(communityId);
  // Without shareItem the optional chain ends before then, and nothing happens. Only the outcome
  // 'copied' gets a toast here, and a rejected share goes to hideToast.
  const share = () =>
    void shareItem?.({
      slug: 'group',
      id: group.id,
      title: group.name,
      message: about.shareGroup(group.name, communityName),
    }).then(
      (outcome) => outcome === 'copied' && showToast(communityWords.rest.linkCopied, { icon: 'link' }),
      hideToast,
    );
  // Mute and invite need an active membership, so a pending one shows neither. Share doesn't look
  // at membership: it asks for shareItem and a group listed on the profile.
  const isIn = group.membership === 'active';
  // The const assertion keeps 'mini' and 'w' as literal types; as plain strings they would no
  // longer fit props that take fixed names.
  const look = { variant: 'mini', miniTone: 'w' } as const;
  return (
    <View style={styles.row}>
      {isIn ? (
        <Button
          {...look}
          kitIcon={muted ? 'bell' : 'bellOff'}
          title={muted ? chat.about.unmuteShort : chat.about.muteShort}
          loading={mute.isPending}
          onPress={() => (muted ? mute.mutate(null) : setSheet('mute'))}
        />
      ) : null}
      {isIn && community && group.access.manualInvitesAllowed ? (
        <Button {...look} kitIcon="users" title={about.invite} onPress={() => setSheet('invite')} />
      ) : null}
      {shareItem && group.access.listedOnProfile ? (
        <Button {...look} kitIcon="shareArrow" title={about.share} onPress={share} />
      ) : null}
      <GroupMuteSheet
        open={sheet === 'mute'}
        onClose={close}
        onPick={(until) => {
          // The sheet closes before the request is sent, so the wait shows on the mute button,
          // which is loading while the mutation is pending. The picked time is passed on as it is;
          // null is the value that unmutes.
          close();
          mute.mutate(until);
        }}
      />
      {community ? (
        <GroupInviteSheet
          open={sheet === 'invite'}
          onClose={close}
          communityName={communityName}
          handle={community.handle}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, marginTop: 12 },
});
