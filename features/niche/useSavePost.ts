import { useMutation, useQueryClient } from '@tanstack/react-query';

import { savePost } from '@/core/queries/posts';

export function useSavePost(messageId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: () => savePost(messageId),
    onSuccess: () => void client.invalidateQueries({ queryKey: ['me', 'saves'] }),
  });
}
