import { Redirect } from 'expo-router';

import type { AlertKind } from '@/contract/alertPosts';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { useAlertKinds, useCanPostAlerts } from '@/features/alertPosts/alertKinds';
import { AlertsBody } from '@/features/alertPosts/AlertsBody';
import { MemberAlerts } from '@/features/alertPosts/list/MemberAlerts';
import { useAlertCreate } from '@/features/alertPosts/useAlertCreate';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { toHref } from '@/shell/toHref';

import { PlaceFrame } from './PlaceFrame';

interface HubAlertsPageProps {
  communityId: string;
  communityName: string;
  onBack: () => void;
}

function AlertsPlace({
  communityId,
  communityName,
  onBack,
  initialKind,
  purpose,
}: HubAlertsPageProps & { initialKind?: AlertKind; purpose?: string }) {
  const { title } = useAlertKinds(communityId);
  const create = useAlertCreate(communityId, initialKind);
  return (
    <PlaceFrame title={title} communityName={communityName} onBack={onBack} create={create}>
      {purpose ? <PurposeLine text={purpose} parentGap={12} /> : null}
      <AlertsBody communityId={communityId} initialKind={initialKind} />
    </PlaceFrame>
  );
}

/** Members of a community with one kind of alerts have a page made for that kind. */
export function CommunityAlerts(props: HubAlertsPageProps & { initialKind?: AlertKind }) {
  const { communityId, communityName } = props;
  const { one, title, purpose } = useAlertKinds(communityId);
  const isTeam = useIsTeam(communityId);
  if (!one || isTeam) return <AlertsPlace {...props} purpose={isTeam ? purpose : undefined} />;
  return <MemberAlerts communityId={communityId} kind={one} name={communityName} title={title} />;
}

export function HubAlertsPage(props: HubAlertsPageProps) {
  const { one } = useAlertKinds(props.communityId);
  const mayPost = useCanPostAlerts(props.communityId);
  if (one && !mayPost) return <Redirect href={toHref(`/community/${props.communityId}/alerts`)} />;
  return <AlertsPlace {...props} />;
}
