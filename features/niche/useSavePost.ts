import { useQueryClient } from '@tanstack/react-query';

import { typedKey } from '@/core/cache/typedKey';
import { savePost } from '@/core/queries/posts';
import { useMutation } from '@/core/writes/useMutation';

export function useSavePost(messageId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: () => savePost(messageId),
    onSuccess: () => void client.invalidateQueries({ queryKey: typedKey('me', 'saves') }),
  });
}
