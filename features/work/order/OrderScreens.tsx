/*
 * Loads the creator's store and, if one is named, a style, and mounts OrderForm once what it needs
 * is there. Both screens go through LoadedForm and differ in what they pass on from the route.
 */
import { useQuery } from '@tanstack/react-query';

import { madeToOrderQuery, styleDetailQuery } from '@/core/queries/work';
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { LoadFailed } from '@/shell/LoadFailed';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { usePaneBack } from '@/shell/usePaneBack';

import { OrderForm } from './OrderForm';

interface LoadedFormProps {
  communityId: string;
  styleId?: string;
  copy?: string;
  chosen?: string;
  full?: boolean;
}

function LoadedForm({ communityId, styleId, ...form }: LoadedFormProps) {
  const onBack = usePaneBack();
  const store = useQuery(madeToOrderQuery(communityId));
  // A hook cannot be skipped, so without a styleId the query is switched off and '' merely fills
  // the argument.
  const style = useQuery({ ...styleDetailQuery(communityId, styleId ?? ''), enabled: Boolean(styleId) });
  // An error counts only while its query has no data, so a failed refresh does not take a
  // half-filled form away.
  const error = (store.data ? null : store.error) ?? (style.data ? null : style.error);
  // refetch would run even a query that is switched off, so retrying leaves the style out when
  // there is no styleId.
  if (error)
    return (
      <Screen bar={<SubTop onBack={onBack} />}>
        <LoadFailed
          error={error}
          onBack={onBack}
          onRetry={() => void Promise.all([store.refetch(), styleId ? style.refetch() : null])}
        />
      </Screen>
    );
  // Only a style that was asked for is waited for.
  if (!store.data || (styleId && !style.data)) return <SubPageSkeleton />;
  return <OrderForm {...{ communityId, ...form }} store={store.data} style={style.data ?? null} />;
}

/** Orders one of the creator's styles. */
export function OrderFormScreen() {
  // The key mounts a new form for another styleId, as OrderForm reads its starting values once.
  const { id, styleId } = useCommunityParams();
  return (
    <OwnerPreview communityId={id}>
      <LoadedForm key={styleId} communityId={id} styleId={styleId} />
    </OwnerPreview>
  );
}

/** Asks for something of one's own, or again for what was ordered before. */
export function NewWorkRequestScreen() {
  const { id, styleId, copy, chosen } = useCommunityParams();
  return (
    <OwnerPreview communityId={id}>
      <LoadedForm full key={styleId} communityId={id} styleId={styleId} copy={copy} chosen={chosen} />
    </OwnerPreview>
  );
}
