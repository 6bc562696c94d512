/*
 * Shows a sheet with what can be done to one style, and picks the entries from that style's own
 * state on each render. The sheet is open while `style` is not null, so the caller opens it by
 * passing a style and must pass null once `onClose` is called. Editing, viewing and sharing close
 * the sheet first and then act. Pausing calls the server first and closes the sheet after it
 * succeeds.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { WorkStyle } from '@/contract/work';
import { useStrings } from '@/core/locale/useStrings';
import { workKey } from '@/core/queries/work';
import { useMutation } from '@/core/writes/useMutation';
import { isShareable } from '@/features/share/isShareable';
import { useShareItem } from '@/features/share/useShareItem';
import { showToast } from '@/kit/dialogs/showToast';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList, type SheetListItem } from '@/kit/sheet/SheetList';
import { toHref } from '@/shell/toHref';

import { changeStyle } from './styleCalls';

interface StyleActionsProps {
  communityId: string;
  style: WorkStyle | null;
  onClose: () => void;
  onEdit: (styleId: string) => void;
}

/** What can be done with a style that is not paused. */
export function StyleActions({ communityId, style, onClose, onEdit }: StyleActionsProps) {
  const router = useRouter();
  const client = useQueryClient();
  const words = useStrings().work.styles;
  const share = useShareItem(communityId);
  const pause = useMutation({
    mutationFn: (styleId: string) => changeStyle(communityId, styleId, { active: false }),
    // The sheet closes and the toast shows before the refetch is awaited, so neither waits for a
    // second round trip.
    async onSuccess() {
      onClose();
      showToast(words.paused, { icon: 'check' });
      await client.invalidateQueries({ queryKey: workKey(communityId) });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const itemsOf = ({ id, name, active, hidden }: WorkStyle): SheetListItem[] => {
    // Wraps an action so that the sheet is closed before it runs. What the action returns is
    // dropped, also a promise.
    const after = (act: () => unknown) => () => {
      onClose();
      void act();
    };
    // Both conditions count: an active style that is hidden gives false here, just as a paused one
    // does.
    const seen = isShareable('style', active && !hidden);
    return [
      { key: 'edit', icon: 'pen', label: words.edit, onPress: after(() => onEdit(id)) },
      ...(seen
        ? [
            {
              key: 'see',
              icon: 'eye' as const,
              label: words.seeAsMember,
              onPress: after(() =>
                router.push(toHref(`/community/${communityId}/made-to-order/style/${id}`)),
              ),
            },
          ]
        : []),
      ...(seen && share
        ? [
            {
              key: 'share',
              icon: 'shareArrow' as const,
              label: words.share,
              onPress: after(() => share({ slug: 'style', id, title: name })),
            },
          ]
        : []),
      ...(active
        ? [
            {
              key: 'pause',
              icon: 'pause' as const,
              label: words.pause,
              meta: words.pauseLine,
              disabled: pause.isPending,
              // Not wrapped in `after`: closing is left to onSuccess, so a failed pause leaves the
              // sheet open to try again.
              onPress: () => pause.mutate(id),
            },
          ]
        : []),
    ];
  };
  return (
    <Sheet open={Boolean(style)} onClose={onClose} title={style?.name}>
      {style ? <SheetList items={itemsOf(style)} /> : null}
    </Sheet>
  );
}
