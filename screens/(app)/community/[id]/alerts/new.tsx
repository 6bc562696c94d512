/*
 * Opens the alert form, optionally preset to a kind from the URL.
 */
import { AlertForm } from '@/features/alertPosts/form/AlertForm';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewAlertRoute() {
  const { id, kind } = useCommunityParams();
  // Changing kind remounts the form, discarding its draft state; 'any' stands in when no kind is
  // given.
  return <AlertForm key={kind ?? 'any'} communityId={id} kind={kind} />;
}
