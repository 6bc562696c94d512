import { queryOptions } from '@tanstack/react-query';

import type { InvitePreview } from '@/contract/join';
import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';

/** What stands behind an invite. One that works no more may still tell whose it was, and where that has its page. */
export type Invite = { preview: InvitePreview } | { preview: null; name?: string; handle?: string };

/** Everyone sees their own place in the community, so each person has an answer of their own. */
export const inviteQuery = (code: string, accountId: string | undefined) =>
  queryOptions({
    queryKey: ['invite', code, accountId ?? null],
    queryFn: async (): Promise<Invite> => {
      const { data, error, response } = await api.GET('/v1/join/{code}', { params: { path: { code } } });
      if (data) return { preview: data };
      if (response.status !== 404) throw toApiError(response.status, error);
      const { name, handle } =
        (error as { community?: { name?: string; handle?: string } } | undefined)?.community ?? {};
      return { preview: null, name, handle };
    },
    refetchOnMount: 'always',
  });
