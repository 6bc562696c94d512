import { SocialRule } from '@/features/growth/social/SocialRule';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function SocialRuleRoute() {
  const { id, ruleId } = useCommunityParams();
  return <SocialRule id={id} ruleId={ruleId} />;
}
