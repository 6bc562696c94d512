/*
 * Draws the more button of a chat bar and what it opens: a menu with a single entry that mutes or
 * unmutes the group. Unmuting goes straight to the mutation, while muting first opens a lazily
 * loaded sheet to pick until when. One piece of state says which of the two is open, so menu and
 * sheet never show together, and the outcome is told by a toast.
 */
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { showToast } from '@/kit/dialogs/showToast';
import { LateMenu } from '@/kit/buttons/LateMenu';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { isGroupMuted } from '../groups/isGroupMuted';
import { useGroupMute } from '../groups/useGroupMute';
import { ChatBarButton } from '../look/ChatBarButton';

const GroupMuteSheet = lateSheet(async () => (await import('../groups/GroupMuteSheet')).GroupMuteSheet);

/** Further actions for a chat as a whole. */
export function ChatMenu({ communityId, group }: { communityId: string; group: Group }) {
  const { common, chatLines, groupChat } = useStrings();
  const { muteFailed, muteShort, unmuteShort } = chatLines.muting;
  const [open, setOpen] = useState<'menu' | 'mute' | null>(null);
  // Being muted depends on the time as well as on the group, so the clock's now goes into the
  // check.
  const isMuted = useTimely((now) => isGroupMuted(group, now));
  const close = () => setOpen(null);
  const { mutate } = useGroupMute(communityId, group.id, {
    onDone: () => showToast(isMuted ? groupChat.unmuted : groupChat.muted, { tone: 'done' }),
    onError: () => showToast(muteFailed, { tone: 'failed' }),
  });
  const item = isMuted
    ? { key: 'unmute', label: unmuteShort, icon: 'bell' as const, onPress: () => mutate(null) }
    : { key: 'mute', label: muteShort, icon: 'bellOff' as const, onPress: () => setOpen('mute') };
  return (
    <>
      <ChatBarButton tight icon="more" label={common.more} onPress={() => setOpen('menu')} />
      <LateMenu open={open === 'menu'} onClose={close} title={group.name} items={[item]} />
      <GroupMuteSheet
        open={open === 'mute'}
        onClose={close}
        onPick={(until) => {
          // The sheet closes without waiting for the answer; the toasts above tell how it went.
          mutate(until);
          close();
        }}
      />
    </>
  );
}
