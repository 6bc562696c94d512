/*
 * Offers one link in three ways: as a QR code, copied, or shared. useInviteLink settles which link
 * it is, and a skeleton holds the place while that is still null. WaysIn then gets the settled
 * link, so the code, the copy and the share carry the same address.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { joinUrl } from '@/core/api/webUrl';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { myReferralQuery } from '@/core/queries/referrals';
import { copyText } from '@/device/links/clipboard';
import { communityLink, useShareCommunity } from '@/features/share/shareCommunity';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { Skeleton } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { QrCode } from '@/media/QrCode';

import { RoundIc } from './RoundIc';

interface GroupInviteSheetProps {
  open: boolean;
  onClose: () => void;
  communityName: string;
  /**
   * Used for the community's own link, and to find the viewer's entry among their communities.
   */
  handle: string;
}

/** Whom somebody brings with their own link counts for them: it is waited for. A creator gives that of the community. */
function useInviteLink(handle: string, open: boolean) {
  // Stays undefined for a creator and for a handle that isn't among the viewer's communities. The
  // query below is then off, and the community's own link is used.
  const community = useMyCommunities().all.find((each) => each.handle === handle && each.role !== 'creator');
  const mine = useQuery({
    ...myReferralQuery(community?.id ?? ''),
    enabled: open && !!community,
    // On a bad line the community's own link is better than none.
    retry: false,
  });
  // A query that is switched off is pending but not loading, so a creator gets a link without
  // waiting. After a failed read data is undefined, which leads to the community's link as well.
  if (mine.isLoading) return null;
  return mine.data ? joinUrl(mine.data.link.code) : communityLink(handle);
}

/** The ways to bring somebody into a community: a code for those nearby, a link for the rest. */
export function GroupInviteSheet({ open, onClose, communityName, handle }: GroupInviteSheetProps) {
  const { page } = useStrings().community;
  const shareCommunity = useShareCommunity();
  const link = useInviteLink(handle, open);
  // Closes this sheet before sharing starts, and passes on the link that the code shows.
  function share(url: string) {
    onClose();
    shareCommunity({ name: communityName, handle, url });
  }
  return (
    <Sheet
      open={open}
      onClose={onClose}
      wide="short"
      title={page.invite}
      subtitle={page.inviteLine(communityName)}
    >
      {link ? <WaysIn link={link} onShare={() => share(link)} /> : <Skeleton style={styles.coming} />}
    </Sheet>
  );
}

function WaysIn({ link, onShare }: { link: string; onShare: () => void }) {
  const { page, rest } = useStrings().community;
  // The success feedback comes after the copy is confirmed, so a failed one gives only the failure
  // toast.
  async function copy() {
    if (!(await copyText(link))) return showToast(page.copyFailed, { tone: 'failed' });
    success();
    return showToast(rest.linkCopied, { icon: 'link' });
  }
  return (
    <>
      <View style={styles.code}>
        <View style={styles.paper}>
          <QrCode value={link} size={148} />
        </View>
        <Text variant="m">{page.scan}</Text>
      </View>
      <Card kind="list" divided>
        <Row
          leading={<RoundIc icon="link" tone="blue" />}
          title={page.copyLink}
          meta={link}
          onPress={() => void copy()}
        />
        <Row
          chevron
          leading={<RoundIc icon="shareArrow" tone="green" />}
          title={page.shareLink}
          onPress={onShare}
        />
      </Card>
    </>
  );
}

/**
 * The paper is white in any theme: a QR code is read by contrast, and the padding of 12 leaves a
 * light margin around it.
 */
const styles = StyleSheet.create({
  coming: { height: 340 },
  code: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  paper: { padding: 12, borderRadius: 18, backgroundColor: '#FFFFFF' },
});
