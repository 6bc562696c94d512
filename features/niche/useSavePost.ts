/*
 * A mutation that saves one post and then marks the person's list of saves as stale, without
 * waiting for its refetch; a failure is told in a toast.
 */
import { useQueryClient } from '@tanstack/react-query';

import { typedKey } from '@/core/cache/typedKey';
import { savePost } from '@/core/queries/posts';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

export function useSavePost(messageId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: () => savePost(messageId),
    onSuccess: () => void client.invalidateQueries({ queryKey: typedKey('me', 'saves') }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
