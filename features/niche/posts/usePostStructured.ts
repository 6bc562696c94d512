import { useQueryClient } from '@tanstack/react-query';

import { useMutation } from '@/core/writes/useMutation';
import { useChatMe } from '@/features/posts/writing/useChatMe';

import { postStructured, type StructuredPosting } from './postStructured';

export function usePostStructured(communityId: string) {
  const client = useQueryClient();
  const me = useChatMe(communityId);
  return useMutation({
    mutationFn: (posting: StructuredPosting) => postStructured(client, communityId, me, posting),
  });
}
