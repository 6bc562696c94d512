import { useStrings } from '@/core/locale/useStrings';
import { isAlertKind } from '@/core/posts/alertViewOf';
import { ManagePage } from '@/features/studio/ManagePage';
import { EmptyState } from '@/kit/states/EmptyState';

import { useAlertKinds, useCanPostAlerts } from '../alertKinds';
import { AlertForm } from './AlertForm';

interface NewAlertProps {
  communityId: string;
  kind?: string;
}

/** Not all of a team may post alerts. */
export function NewAlert({ communityId, kind }: NewAlertProps) {
  const { nicheA, offline } = useStrings();
  const { title } = useAlertKinds(communityId);
  if (useCanPostAlerts(communityId))
    return <AlertForm communityId={communityId} initialKind={isAlertKind(kind) ? kind : undefined} />;
  return (
    <ManagePage communityId={communityId} title={title}>
      <EmptyState kitIcon="lock" title={offline.noRight} body={nicheA.alertForm.notYours} />
    </ManagePage>
  );
}
