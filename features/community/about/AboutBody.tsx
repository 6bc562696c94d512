import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { PublicCommunityPage } from '@/contract/join';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { openInBrowser } from '@/device/links/openInBrowser';
import { bareAddress } from '@/features/cards/links/postLink';
import { useNoticeText } from '@/features/posts/notices/useNoticeText';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { useWideKind } from '@/kit/layout/windowKind';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

import { AboutActions } from './AboutActions';
import { AboutFacts } from './AboutFacts';
import { AboutWho } from './AboutWho';
import { GoodToKnow } from './GoodToKnow';
import { LinkTile } from './LinkTile';

const TEXT_MAX = 540;
const SIDE = 340;
const GAP = 24;
export const ABOUT_MAX = TEXT_MAX + GAP + SIDE;

/** All there is to know about a community; in two columns where there is room. */
export function AboutBody({ page }: { page: PublicCommunityPage }) {
  const words = useStrings().communityAbout;
  const kind = useWideKind();
  const isWide = kind === 'web' || kind === 'tablet';
  const { links = [] } = page;
  return (
    <View style={isWide && styles.columns}>
      <View style={[styles.blocks, isWide && styles.text]}>
        <SuspendedNotice communityId={page.id} />
        <AboutWho page={page} />
        <AboutFacts page={page} />
        <Notices communityId={page.id} />
      </View>
      <View style={isWide && styles.side}>
        {links.length ? (
          <>
            <SectionLabel text={words.links} />
            <Card kind="list">
              {links.map((link) => (
                <Row
                  key={link.url}
                  role="link"
                  leading={<LinkTile link={link} plain={isWide} />}
                  title={link.label || bareAddress(link.url)}
                  meta={link.label ? bareAddress(link.url) : undefined}
                  chevron
                  onPress={() => void openInBrowser(link.url)}
                />
              ))}
            </Card>
          </>
        ) : null}
        <GoodToKnow niche={page.niche} />
        <SectionLabel text={words.more} />
        <AboutActions page={page} />
      </View>
    </View>
  );
}

/** What the rules for its topic ask a community to tell its members. */
function Notices({ communityId }: { communityId: string }) {
  const textOf = useNoticeText();
  const isMine = useMyCommunities().all.some(({ id }) => id === communityId);
  const notices = useQuery({ ...complianceNoticesQuery(communityId), enabled: isMine }).data?.notices ?? [];
  return notices
    .filter(({ audience }) => audience === 'members')
    .map((notice) => <Note key={notice.rule} kitIcon="info" tone="meta" text={textOf(notice)} />);
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: GAP },
  blocks: { gap: 12, paddingTop: 16 },
  text: { flex: 1, minWidth: 0, maxWidth: TEXT_MAX },
  side: { width: SIDE, paddingTop: 30 },
});
