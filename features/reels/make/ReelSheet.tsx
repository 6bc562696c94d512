/*
 * Shows the menu of actions for one reel, open for as long as a reel is passed in. Watching and
 * captions push a page, editing the text opens ReelTextSheet, and pinning, publishing and
 * archiving all go through one mutation that hands its answer to showReel.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ReelChange } from '@/contract/reelMaking';
import type { Reel } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { MoreMenu } from '@/kit/buttons/MoreMenu';
import { showToast } from '@/kit/dialogs/showToast';
import type { KitIconName } from '@/kit/icons/kitIcons';

import { changeReel, showReel } from './reelCalls';
import { ReelTextSheet } from './ReelTextSheet';

/** What the team can do with one of its reels. */
export function ReelSheet({ reel, onClose }: { reel: Reel | undefined; onClose: () => void }) {
  const router = useRouter();
  const client = useQueryClient();
  const { reels: words, reelPost } = useStrings();
  // The menu forgets its reel when it closes.
  const [edited, setEdited] = useState<Reel | null>(null);
  const change = useMutation({
    // The reel travels with the call, so the change still knows its target after the menu has
    // closed and the prop is undefined. `of` is split off here and only the rest is sent as the
    // change.
    mutationFn: ({ of, ...body }: ReelChange & { of: Reel }) => changeReel(of, body),
    // Looks at the status that was asked for: pinning carries none and archiving another one, so
    // neither shows the "posted" toast.
    onSuccess(next, { status: wished }) {
      showReel(client, next);
      if (wished === 'published') showToast(reelPost.posted, { icon: 'check', tone: 'done' });
    },
    onError: (error) => showToast(error, { icon: 'alert', tone: 'failed' }),
  });
  // The menu stays rendered without a reel, so each field that needs one gets an empty default.
  const { id = '', communityId = '', status, pinned, caption = '' } = reel ?? {};
  const item = (key: string, icon: KitIconName, label: string, onPress: () => void) => ({
    key,
    icon,
    label,
    onPress,
  });
  // Returns the press handler rather than sending at once. For a pinned reel the handler sends {
  // pinned: false }.
  const save = (body: ReelChange) => () => reel && change.mutate({ of: reel, ...body });
  const openPage = (pathname: '/(app)/community/[id]/reels' | '/(app)/community/[id]/reels/captions') => () =>
    router.push({ pathname, params: { id: communityId, reelId: id } });
  // The title is the first line of the caption, or a fallback when that line is blank. Only a
  // published reel can be pinned; any other status offers publishing in that place, and an
  // archived one has no archive item.
  return (
    <>
      <MoreMenu
        open={reel !== undefined}
        onClose={onClose}
        title={caption.split('\n', 1).join('').trim() || words.untitled}
        items={[
          item('watch', 'playfill', words.watch, openPage('/(app)/community/[id]/reels')),
          status === 'published'
            ? item('pin', 'pin', pinned ? words.unpin : words.pin, save({ pinned: !pinned }))
            : item('publish', 'send', words.publish, save({ status: 'published' })),
          item(
            'text',
            'edit',
            status === 'scheduled' ? words.editPlan : words.editText,
            () => reel && setEdited(reel),
          ),
          item('captions', 'type', words.captions.title, openPage('/(app)/community/[id]/reels/captions')),
          ...(status === 'archived'
            ? []
            : [item('archive', 'archive', words.archive, save({ status: 'archived' }))]),
        ]}
      />
      {edited ? <ReelTextSheet reel={edited} onClose={() => setEdited(null)} /> : null}
    </>
  );
}
