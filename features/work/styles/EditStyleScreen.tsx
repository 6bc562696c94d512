/*
 * Opens the style form for a new or an existing style and leaves the page once the form is done. A
 * new style needs no data, so its form shows without waiting for the list.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { workKey, workStylesQuery } from '@/core/queries/work';
import { useOpened } from '@/core/writes/useOpened';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { toHref } from '@/shell/toHref';

import { StyleForm } from './StyleForm';

interface EditStyleScreenProps {
  communityId: string;
  /** None for a new style. */
  styleId?: string;
}

export function EditStyleScreen({ communityId, styleId }: EditStyleScreenProps) {
  const router = useRouter();
  const client = useQueryClient();
  const { editTitle } = useStrings().work.mto;
  const { data, error, refetch } = useOpened(workStylesQuery(communityId));
  // Null means a new style and undefined means not found so far. Undefined with data shows a page
  // with only its title; undefined without data shows loading or the error.
  const existing = styleId ? data?.styles.find(({ id }) => id === styleId) : null;
  // With no page to go back to, the styles page replaces this one.
  function done() {
    void client.invalidateQueries({ queryKey: workKey(communityId) });
    if (router.canGoBack()) router.back();
    else router.replace(toHref(`/community/${communityId}/made-to-order`));
  }
  if (existing !== undefined)
    return (
      <StyleForm
        key={existing?.id ?? 'new'}
        communityId={communityId}
        existing={existing ?? null}
        onDone={done}
      />
    );
  return data ? (
    <ManagePage title={editTitle} communityId={communityId} />
  ) : (
    <ManagePageLoading title={editTitle} communityId={communityId} error={error} onRetry={refetch} />
  );
}
