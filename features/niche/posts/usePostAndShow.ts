import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import type { StructuredPosting } from './postStructured';
import type { PostGroup } from './usePostGroup';
import { usePostStructured } from './usePostStructured';

/** Posts in the chosen group and leads there. A failure says why, and leaves the form as it is. */
export function usePostAndShow(communityId: string, { group }: PostGroup) {
  const router = useRouter();
  const client = useQueryClient();
  const { forms, compose } = useStrings();
  const { mutateAsync, isPending } = usePostStructured(communityId);

  function post(posting: Omit<StructuredPosting, 'groupId'>, notice: string, onPosted: () => void) {
    if (!group || isPending) return;
    mutateAsync({ groupId: group.id, ...posting }).then(
      ({ warning }) => {
        onPosted();
        for (const read of ['horoscope', 'look-posts'])
          void client.invalidateQueries({ queryKey: ['communities', communityId, read] });
        showToast(warning ?? notice, { icon: 'check' });
        router.dismissTo(toHref(`/community/${communityId}/groups/${group.id}`));
      },
      (error: unknown) => reportSaveFailure(error, forms),
    );
  }
  return { post, busy: isPending, whyNot: group ? null : compose.missing.group };
}
