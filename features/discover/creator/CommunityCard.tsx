/*
 * Draws one community as a row with its logo, name, facts and a single button. The caller decides
 * the `action`; here it chooses the button's words, its tone and the callback.
 */
import type { CreatorPublicProfile } from '@/contract/creator';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Logo } from '@/kit/marks/Logo';
import { Row } from '@/kit/rows/Row';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface CommunityCardProps {
  community: CreatorPublicProfile['communities'][number];
  /**
   * Ready to show. An empty text is dropped from the meta line together with its dot.
   */
  price: string;
  /** What the person can do there. */
  action: 'manage' | 'open' | 'join';
  /**
   * Called by the button alone, and only for 'manage'. A press on the row itself goes to `onPress`
   * even then.
   */
  onManage: () => void;
  onPress: () => void;
}

/** One of a creator's communities. */
export function CommunityCard({ community, price, action, onManage, onPress }: CommunityCardProps) {
  const { creatorProfile: texts } = useStrings();
  // A `memberCount` of 0 is left out like a missing one, so the meta line then holds only the
  // price.
  const { name, avatarKey, memberCount } = community;
  return (
    <Row
      wrap
      leading={<Logo uri={publicAssetUrl(avatarKey)} name={name} of={community} size={56} />}
      title={name}
      meta={[memberCount ? texts.members(memberCount) : '', price].filter(Boolean).join(' · ')}
      right={
        <Button
          variant="mini"
          miniTone={action === 'join' ? 'p' : undefined}
          title={texts[action]}
          onPress={action === 'manage' ? onManage : onPress}
        />
      }
      onPress={onPress}
    />
  );
}
