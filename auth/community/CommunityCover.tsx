/*
 * Draws the top of a community page: a coloured band with cover art, the logo hanging over its
 * lower edge, and a bar of buttons laid over both. The band and the logo's box keep their size
 * before the page has loaded, so the content below does not jump when art and logo appear. The
 * back handler decides whether there is a bar at all, and the share button sits inside that bar,
 * so it needs both a handler and a page.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PublicCommunityPage } from '@/contract/join';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { CoverArt } from '@/kit/pictures/CoverArt';
import { Grad } from '@/kit/pictures/Grad';
import { useWideKind } from '@/kit/layout/windowKind';
import { Logo } from '@/kit/marks/Logo';
import { usePaletteFor } from '@/kit/theme/useTheme';
import { TopButton } from '@/kit/buttons/TopButton';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

/**
 * Height of the band below the status bar. The top inset is added when drawing: an inset of 47
 * makes the band 167 high.
 */
const BAND = 120;
export const LOGO = 78;
/**
 * How far the logo climbs into the band: of its 78, 36 lie over the cover and 42 below it.
 */
const OVERLAP = 36;

interface CommunityCoverProps {
  page?: PublicCommunityPage;
  onBack?: () => void;
}

/** The cover of a community with its logo on the edge, and the way back over it. */
export function CommunityCover({ page, onBack }: CommunityCoverProps) {
  const { top } = useSafeAreaInsets();
  const { common } = useStrings();
  const colours = usePaletteFor(page?.theme);
  const isWide = useWideKind() !== 'phone';
  return (
    <View>
      <View
        style={[
          styles.band,
          { height: BAND + top, backgroundColor: colours.primarySoft },
          isWide && styles.wide,
        ]}
      >
        {page ? (
          <CoverArt
            uri={publicAssetUrl(page.coverKey)}
            niche={page.niche}
            colors={colours.gradient}
            w={640}
            h={BAND}
          />
        ) : null}
        {page && onBack ? <Grad colors={['rgba(13,17,28,0.42)', 'rgba(13,17,28,0)']} angle={180} /> : null}
        {onBack ? (
          <View style={[styles.bar, { paddingTop: top }]}>
            <TopButton glass kitIcon="back" label={common.back} onPress={onBack} />
            {page ? <ShareButton page={page} /> : null}
          </View>
        ) : null}
      </View>
      <View style={styles.logo}>
        {page ? (
          <Logo ring uri={publicAssetUrl(page.avatarKey)} name={page.name} of={page} size={LOGO} />
        ) : null}
      </View>
    </View>
  );
}

function ShareButton({ page: { name, handle } }: { page: PublicCommunityPage }) {
  const { discover, shareNL } = useStrings();
  // The handle is encoded so that it stays one path segment whatever characters it holds. The
  // promise is dropped on purpose with void, as the button has nothing to do afterwards.
  const share = () =>
    void shareOrCopy({
      message: shareNL.communityMessage(name),
      url: `${WEB_URL}/@${encodeURIComponent(handle)}`,
    });
  return <TopButton glass kitIcon="shareArrow" label={discover.share} onPress={share} />;
}

const styles = StyleSheet.create({
  band: { overflow: 'hidden' },
  wide: { marginHorizontal: 16, marginTop: 16, borderRadius: 24, borderCurve: 'continuous' },
  bar: {
    height: 46,
    paddingHorizontal: 14,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  logo: { marginTop: -OVERLAP, marginLeft: 20, height: LOGO, alignItems: 'flex-start' },
});
