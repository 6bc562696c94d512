import { useNavigation, useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import type { StructuredPosting } from './postStructured';
import type { PostGroup } from './usePostGroup';
import { usePostStructured } from './usePostStructured';

interface Press {
  posting: Omit<StructuredPosting, 'groupId'>;
  notice: string;
  onPosted: () => void;
}

/** Posts in the chosen group and leads there. A failure says why, and leaves the form as it is. */
export function usePostAndShow(communityId: string, { group }: PostGroup) {
  const router = useRouter();
  const navigation = useNavigation();
  const { forms, compose } = useStrings();
  const { mutateAsync, isPending } = usePostStructured(communityId);

  async function send({ posting, notice, onPosted }: Press) {
    if (!group) return;
    const { warning } = await mutateAsync({ groupId: group.id, ...posting });
    onPosted();
    showToast(warning ?? notice, { icon: 'check' });
    // Who left during a slow send stays where they are.
    if (navigation.isFocused()) router.dismissTo(toHref(`/community/${communityId}/groups/${group.id}`));
  }
  const press = useMutation({ mutationFn: send, onError: (error) => reportSaveFailure(error, forms) });
  const post = (posting: Press['posting'], notice: string, onPosted: () => void) =>
    press.mutate({ posting, notice, onPosted });
  return { post, busy: isPending, whyNot: group ? null : compose.missing.group };
}
