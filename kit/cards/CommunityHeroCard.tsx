import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../people/Avatar';
import { Card } from './Card';
import { CoverArt } from '../pictures/CoverArt';
import { CreatorAvatar } from '../people/CreatorAvatar';
import { Icon } from '../icons/Icon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { isNicheKey } from '../theme/niches';
import { radius } from '../theme/sizes';
import { fs, lh } from '../theme/typeSizes';
import { usePaletteFor } from '../theme/useTheme';
import { VerifiedBadge } from '../people/VerifiedBadge';

interface CommunityHeroCardProps {
  community: { name: string; niche?: string | null; theme?: string | null };
  coverUri?: string | null;
  logoUri?: string | null;
  /** Under the name: how many members, what it is about. */
  meta?: string | null;
  isVerified?: boolean;
  /** The word of the plan's badge. */
  plan?: string | null;
  /** On the cover: such as what is live. */
  chip?: string | null;
  creator?: { name: string; uri?: string | null; you?: string | null; tag?: string | null } | null;
  action?: ReactNode;
  compact?: boolean;
  onPress?: () => void;
}

/** A community as its members see it first: cover, logo, name, and who leads it. */
export function CommunityHeroCard(props: CommunityHeroCardProps) {
  const { community, coverUri, logoUri, meta, isVerified, plan, chip, creator, action, compact, onPress } =
    props;
  const c = usePaletteFor(community.theme);
  const side = compact ? 60 : 72;
  const niche = isNicheKey(community.niche) ? community.niche : null;
  return (
    <Card kind="bare" style={{ borderRadius: compact ? radius.lg : radius.hero }}>
      <View style={{ height: compact ? 92 : 150 }}>
        <CoverArt uri={coverUri} niche={niche} colors={c.gradient} h={compact ? 92 : 150} />
        {chip ? (
          <View style={styles.glass}>
            <Icon name="radio" size={14} color={white} />
            <Text numberOfLines={1} style={styles.glassText}>
              {chip}
            </Text>
          </View>
        ) : null}
      </View>
      <View style={[styles.body, compact && styles.bodyCompact]}>
        <View style={styles.identity}>
          <Press feel="wide" role="button" onPress={onPress} style={styles.identityTap}>
            <View style={[styles.logo, { marginTop: compact ? -16 : -17, borderRadius: compact ? 17 : 23 }]}>
              <Avatar name={community.name} uri={logoUri} size={side} niche={niche} hue={community.theme} />
            </View>
            <View style={styles.names}>
              <View style={styles.line}>
                <Text
                  numberOfLines={1}
                  style={[styles.name, compact && styles.nameCompact, { color: c.ink }]}
                >
                  {community.name}
                </Text>
                {isVerified ? <VerifiedBadge /> : null}
                {plan ? (
                  <View style={[styles.pro, { backgroundColor: c.gold.tint }]}>
                    <Icon name="zap" size={11} color={c.gold.ink} solid />
                    <Text style={[styles.proText, { color: c.gold.ink }]}>{plan}</Text>
                  </View>
                ) : null}
              </View>
              {meta ? (
                <Text numberOfLines={1} style={[styles.meta, { color: c.meta }]}>
                  {meta}
                </Text>
              ) : null}
            </View>
          </Press>
          {action ? <View style={styles.action}>{action}</View> : null}
        </View>
        {creator ? (
          <>
            <View style={[styles.hairline, { backgroundColor: c.hairline }]} />
            <View style={styles.creator}>
              <CreatorAvatar name={creator.name} uri={creator.uri} size={28} />
              <Text numberOfLines={1} style={[styles.creatorName, { color: c.ink }]}>
                {creator.name}
              </Text>
              {creator.you ? <Text style={[styles.you, { color: c.meta }]}>{creator.you}</Text> : null}
              {creator.tag ? (
                <Text style={[styles.creatorTag, { color: c.primaryStrong }]}>{creator.tag}</Text>
              ) : null}
            </View>
          </>
        ) : null}
      </View>
    </Card>
  );
}

const white = '#FFFFFF';
const type = (face: keyof typeof font.rn, size: keyof typeof fs) => ({
  fontFamily: font.rn[face],
  fontSize: fs[size],
  lineHeight: lh[size],
  letterSpacing: 0,
});

const styles = StyleSheet.create({
  glass: {
    position: 'absolute',
    top: 10,
    right: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 30,
    paddingHorizontal: 11,
    borderRadius: 10,
    backgroundColor: 'rgba(15,20,32,0.45)',
  },
  glassText: { ...type('bold', 'meta'), color: white },
  body: { paddingHorizontal: 16, paddingBottom: 12, gap: 10 },
  bodyCompact: { paddingHorizontal: 14, paddingBottom: 14 },
  identity: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  identityTap: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  action: { flexShrink: 0, alignSelf: 'center' },
  // Stays in the cover also beside a name that takes more lines.
  logo: { alignSelf: 'flex-start', overflow: 'hidden' },
  names: { flex: 1, minWidth: 0, gap: 2, paddingTop: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 2 },
  name: { ...type('extrabold', 'section'), letterSpacing: -0.38, flexShrink: 1 },
  nameCompact: type('bold', 'body'),
  meta: type('medium', 'meta'),
  pro: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 20,
    paddingLeft: 5,
    paddingRight: 7,
    borderRadius: 6,
  },
  proText: type('extrabold', 'caption'),
  hairline: { height: 1, marginHorizontal: -16 },
  creator: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 2 },
  creatorName: { ...type('bold', 'chip'), flexShrink: 1 },
  you: type('semibold', 'meta'),
  creatorTag: type('bold', 'caption'),
});
