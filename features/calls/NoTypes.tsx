import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { type ListQuery, ListState } from '@/kit/states/ListState';
import { MembersOnly } from '@/kit/states/MembersOnly';

interface NoTypesProps {
  communityId: string;
  query: ListQuery;
}

/** In place of a call that can be booked: it loads, has failed, is for members, or there is none. */
export function NoTypes({ communityId, query }: NoTypesProps) {
  const { calls } = useStrings();
  return query.error instanceof ApiError && query.error.status === 403 ? (
    <MembersOnly state="members-only" communityId={communityId} />
  ) : (
    <ListState query={query} empty={<EmptyState kitIcon="video" title={calls.none} />} />
  );
}
