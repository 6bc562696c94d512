/*
 * Opens a social rule; the view takes the community id as plain 'id'.
 */
import { SocialRuleView } from '@/features/growth/social/SocialRuleView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SocialRule() {
  const { id, ruleId } = useCommunityParams();
  return <SocialRuleView id={id} ruleId={ruleId} />;
}
