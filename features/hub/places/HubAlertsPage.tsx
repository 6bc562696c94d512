import { Redirect } from 'expo-router';

import type { AlertKind } from '@/contract/alertPosts';
import { useAlertKinds, useCanPostAlerts } from '@/features/alertPosts/alertKinds';
import { AlertsBody } from '@/features/alertPosts/AlertsBody';
import { useAlertCreate } from '@/features/alertPosts/useAlertCreate';
import { toHref } from '@/shell/toHref';

import { PlaceFrame } from './PlaceFrame';

interface HubAlertsPageProps {
  communityId: string;
  communityName: string;
  onBack: () => void;
}

export function AlertsPlace({
  communityId,
  communityName,
  onBack,
  initialKind,
}: HubAlertsPageProps & { initialKind?: AlertKind }) {
  const { title } = useAlertKinds(communityId);
  const create = useAlertCreate(communityId);
  return (
    <PlaceFrame title={title} communityName={communityName} onBack={onBack} create={create}>
      <AlertsBody communityId={communityId} initialKind={initialKind} />
    </PlaceFrame>
  );
}

export function HubAlertsPage(props: HubAlertsPageProps) {
  const { one } = useAlertKinds(props.communityId);
  const mayPost = useCanPostAlerts(props.communityId);
  if (one && !mayPost) return <Redirect href={toHref(`/community/${props.communityId}/alerts`)} />;
  return <AlertsPlace {...props} />;
}
