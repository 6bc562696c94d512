/*
 * Presents a community on a card to someone deciding whether to join: cover, logo, name, people,
 * creator, and whatever the caller passes as its contents. The caller supplies the community and
 * the creator's name, while cover, photo, tagline and years are looked up by the community's
 * handle. Each of those extras may be missing, and the card closes up around the gap. The layout
 * changes with the cover, since the logo climbs onto it only when there is one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PublicCommunityPage } from '@/contract/join';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Img } from '@/kit/pictures/Img';
import { Logo } from '@/kit/marks/Logo';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { creatorRecordLine } from './creatorRecordLine';
import { useCreatorCard } from './useCreatorCard';
import { useWhoLine } from './useWhoLine';

/**
 * Only the listed fields of a page are asked for, so a caller holding less than a whole page can
 * use this card too.
 */
interface PanelCommunityProps {
  community: Pick<
    PublicCommunityPage,
    'name' | 'handle' | 'avatarKey' | 'niche' | 'theme' | 'memberCount' | 'memberCountHidden' | 'languages'
  >;
  /**
   * With null, or left out, the card shows neither the tick nor the creator's line.
   */
  creator?: { displayName: string; verified: boolean } | null;
  /** What the community holds. */
  inside?: ReactNode;
}

/** A community for someone who decides whether to join it. */
export function PanelCommunity({ community, creator, inside }: PanelCommunityProps) {
  const { c } = useTheme();
  const strings = useStrings();
  // The cover steers three things together: the image, the logo's shift upwards and the ring
  // around it. Without a cover the logo stays within the padding and has no ring.
  const { cover, photo, tagline, years } = useCreatorCard(community.handle);
  // The line on people is left out when this gives nothing, and the name then stands alone beside
  // the logo.
  const who = useWhoLine(community);
  // Its creator word stands in after the name when there is no tagline or experience to make a
  // record line from.
  const { join } = strings.shell;
  return (
    <Card kind="bare">
      {cover ? <Img uri={cover} w={500} h={COVER} style={styles.cover} /> : null}
      <View style={styles.body}>
        <View style={styles.head}>
          <View style={cover ? styles.over : null}>
            <Logo
              uri={publicAssetUrl(community.avatarKey)}
              name={community.name}
              of={community}
              size={66}
              ring={Boolean(cover)}
            />
          </View>
          <View style={styles.words}>
            <View style={styles.line}>
              <Text role="heading" numberOfLines={2} style={[typeStyle('title'), styles.shrink]}>
                {community.name}
              </Text>
              {creator?.verified ? <VerifiedTick /> : null}
            </View>
            {who ? (
              <Text numberOfLines={2} style={[typeStyle('meta'), { color: c.meta }]}>
                {who}
              </Text>
            ) : null}
          </View>
        </View>
        {creator?.displayName ? (
          <View style={styles.line}>
            <PersonPhoto name={creator.displayName} uri={photo} size={32} />
            <Text numberOfLines={1} style={[typeStyle('meta'), styles.by, { color: c.meta }]}>
              {creator.displayName} · {creatorRecordLine(strings, tagline, years) ?? join.creator}
            </Text>
          </View>
        ) : null}
        {inside ? (
          <View style={styles.inside}>
            <Text style={typeStyle('section')}>{join.inside}</Text>
            {inside}
          </View>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * Has to stand above the styles, which read it as soon as the module loads. The component may use
 * it from further up because it reads it only when it renders.
 */
const COVER = 96;

/**
 * The logo is lifted by 48: 16 cancel the padding of the body and 32 reach into the cover, which
 * leaves 34 of its 66 below the edge. The words have a minimum width of 0, so that long names wrap
 * or get cut instead of pushing the row wider than the card.
 */
const styles = StyleSheet.create({
  cover: { height: COVER },
  body: { padding: 16, gap: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  over: { marginTop: -32 - 16 },
  words: { flex: 1, minWidth: 0, gap: 2, minHeight: 44, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1 },
  by: { flex: 1, marginLeft: 10 },
  inside: { gap: 8 },
});
