/*
 * Puts the ways to share an item and its community on one screen. The item goes through shareItem,
 * from a button and from a row control, and to the published view. The community goes through one
 * page object that feeds both the share button and the poster, while the QR code carries the same
 * link.
 */
import { View } from 'react-native';

import { pageShareUrl } from '@/media/sharing/cards/shareCardUrl';
import { QrCode } from '@/media/QrCode';
import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Screen } from '@/kit/page/Screen';

import type { ItemShareInput } from '@/features/share/itemShareRequest';
import { openShare } from '@/features/share/openShare';
import { showPublished } from '@/features/share/published/showPublished';
import { RowShare } from '@/features/share/RowShare';
import { SharePoster } from './pieces/share/SharePoster';
import { useShareItem } from '@/features/share/useShareItem';

interface ShareGalleryProps {
  communityId: string;
  item: ItemShareInput;
}

/** Every way to share, for one item of a community. Only test builds have it. */
export function ShareGallery({ communityId, item }: ShareGalleryProps) {
  const { shareNL } = useStrings();
  // Both hooks must stay above the early return so that each render calls the same hooks. The
  // screen is blank until the share function and the community are both there.
  const shareItem = useShareItem(communityId);
  const community = useCommunity(communityId).data;
  if (!shareItem || !community) return null;
  const { handle, name, creatorName } = community;
  const url = pageShareUrl(handle);
  // Changing a field here changes the poster and what openShare receives together, so the two
  // cannot drift apart.
  const page = {
    card: { handle },
    kind: shareNL.kinds.community,
    title: name,
    message: shareNL.communityMessage(name),
    url,
    sub: creatorName,
  };
  return (
    <Screen style={{ gap: 12, paddingTop: 16 }}>
      <Button title="Share the item" onPress={() => void shareItem(item)} />
      <Button title="Share the community" variant="secondary" onPress={() => void openShare(page)} />
      <Button title="Published" variant="secondary" onPress={() => showPublished(item)} />
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
        <SharePoster {...page} width={180} />
        <QrCode value={url} />
        <RowShare label={item.title} onPress={() => void shareItem(item)} />
      </View>
    </Screen>
  );
}
