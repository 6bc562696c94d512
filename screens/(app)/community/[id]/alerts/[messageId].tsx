/*
 * Shows one alert post, remounting the screen whenever the message id changes so its state starts
 * fresh.
 */
import { AlertScreen } from '@/features/alertPosts/page/AlertScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function AlertRoute() {
  const { id, messageId = '' } = useCommunityParams();
  return <AlertScreen key={messageId} communityId={id} messageId={messageId} />;
}
