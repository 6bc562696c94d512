import { useNavigation, useRouter } from 'expo-router';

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
  const navigation = useNavigation();
  const { forms, compose } = useStrings();
  const { mutateAsync, isPending } = usePostStructured(communityId);

  function post(posting: Omit<StructuredPosting, 'groupId'>, notice: string, onPosted: () => void) {
    if (!group || isPending) return;
    mutateAsync({ groupId: group.id, ...posting }).then(
      ({ warning }) => {
        onPosted();
        showToast(warning ?? notice, { icon: 'check' });
        // Who left during a slow send stays where they are.
        if (navigation.isFocused()) router.dismissTo(toHref(`/community/${communityId}/groups/${group.id}`));
      },
      (error: unknown) => reportSaveFailure(error, forms),
    );
  }
  return { post, busy: isPending, whyNot: group ? null : compose.missing.group };
}
