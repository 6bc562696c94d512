/*
 * Draws the dark top of the enquiry page from two queries: the public community and its
 * work-with-me kit. Nothing waits for them. The hero renders at once with the name it was given,
 * and the avatar, pitch line, chips and share button fill in as data arrives. A failed query shows
 * no error here; the parts that need it stay out.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { workWithMeQuery } from '@/core/queries/studio';
import { GlassButton } from '@/kit/buttons/GlassButton';
import { useStatusInset } from '@/kit/layout/statusInset';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { pageUrlOf } from '@/shell/menu/linkPage';

import { HeroChips } from '../media-kit/HeroChips';
import { HeroBar } from './HeroBar';

interface PageHeroProps {
  communityId: string;
  /** Until the creator's own page has loaded. */
  creatorName: string;
  /**
   * Without it the back button is left out.
   */
  onBack?: () => void;
}

/** Whom a brand is about to write to. */
export function PageHero({ communityId, creatorName, onBack }: PageHeroProps) {
  const { c } = useTheme();
  // `HeroBar` lies over the hero at `inset + 6` and takes no room in the layout, so the padding of
  // `inset + 64` is what keeps the creator's row below the buttons.
  const inset = useStatusInset();
  const { common, home, uiKit } = useStrings();
  const community = useQuery(publicCommunityQuery(communityId)).data;
  const kit = useQuery(workWithMeQuery(communityId)).data;
  // With `||` an empty display name also falls back to `creatorName`; `??` would leave the heading
  // blank.
  const name = kit?.creator.displayName || creatorName;
  // The creator's handle comes before the community's, and an empty one counts as none. The share
  // button appears only when this gives an address.
  const url = pageUrlOf(community?.creator.handle || community?.handle);
  // The catch drops a failed share without a message, so the press leaves no unhandled rejection.
  const share = () => url && void shareOrCopy({ message: url, url }).catch(() => undefined);
  // Kept out of the style sheet because the colour follows the theme. The shadow's spread of 60
  // makes the 40-point disc look far larger, and the hero's hidden overflow cuts it off at the
  // edges.
  const glow = { backgroundColor: c.primary, boxShadow: `0 0 70px 60px ${c.primary}` };
  return (
    <View style={[styles.hero, { paddingTop: inset + 64 }]}>
      <Grad colors={['#1F2433', '#0D111C']} angle={140} />
      <View style={[styles.glow, glow]} />
      <HeroBar
        left={onBack ? <GlassButton icon="chevron-left" label={common.back} onPress={onBack} /> : null}
        right={url ? <GlassButton icon="shareArrow" label={uiKit.share} onPress={share} /> : null}
      />
      <View style={styles.creator}>
        <CreatorAvatar
          size={58}
          name={name}
          uri={publicAssetUrl(kit?.creator.avatarKey ?? community?.creator.avatarKey)}
        />
        <View style={styles.words}>
          <Text style={[typeStyle('kick'), styles.faint]}>{home.workTab.toUpperCase()}</Text>
          <Text role="heading" numberOfLines={1} style={[typeStyle('title'), styles.white]}>
            {name}
          </Text>
          {kit?.pitchLine ? (
            <Text numberOfLines={1} style={[typeStyle('meta'), styles.faint]}>
              {kit.pitchLine}
            </Text>
          ) : null}
        </View>
      </View>
      {kit ? <HeroChips {...kit} /> : null}
    </View>
  );
}

/**
 * The white texts are fixed and don't follow the theme, because the gradient behind them is fixed
 * and dark too.
 */
const styles = StyleSheet.create({
  hero: {
    gap: 14,
    padding: 18,
    paddingBottom: 20,
    overflow: 'hidden',
    borderBottomLeftRadius: 28,
    borderBottomRightRadius: 28,
    backgroundColor: '#0D111C',
  },
  glow: {
    position: 'absolute',
    top: -20,
    right: -20,
    width: 40,
    height: 40,
    borderRadius: 20,
    opacity: 0.4,
    pointerEvents: 'none',
  },
  creator: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  white: { color: '#FFFFFF' },
  faint: { color: 'rgba(255,255,255,0.74)' },
});
