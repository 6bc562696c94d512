/*
 * Draws the card with which a creator offers work to brands: an avatar, a label of the kind, a
 * sentence and a button. The sentence and avatar come from `card.work` where it is there;
 * otherwise the card's title stands in for the name and `offers.workWith` makes the sentence.
 * Shell and button both end in the same `onOpen`.
 */
import { StyleSheet, View } from 'react-native';

import { compactCount } from '@/core/format/compactCount';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { CHAT } from '@/kit/theme/chatLook';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { useV8Ink } from '../../kit/useV8Ink';
import { V8 } from '../../kit/V8';
import type { OfferProps } from './ChatOffer';
import { KindLabel } from './KindLabel';
import { Shell } from './Shell';

const NIGHT = '#0D111C';
const WHITE = '#FFFFFF';

/** What a creator tells brands. The card is dark in both modes. */
export function WorkOffer({ card, onOpen }: OfferProps) {
  const { offers } = useStrings();
  const { edge } = useV8Ink();
  const { work, title } = card;
  // Testing for a number keeps a count of 0, which a plain truth test would drop. A figure that is
  // absent becomes `false`, and `dotted` leaves it out along with its dot.
  const figures = dotted(
    typeof work?.members === 'number' && `${compactCount(work.members)} ${offers.members}`,
    typeof work?.activeWeeklyPercent === 'number' && `${work.activeWeeklyPercent}% ${offers.activeWeekly}`,
  );
  return (
    <Shell label={offers.label.work} onOpen={onOpen} style={[styles.card, { borderColor: edge }]}>
      <CreatorAvatar
        name={work?.creatorName ?? title}
        uri={publicAssetUrl(work?.creatorAvatarKey)}
        size={46}
        ring
        ringGap={NIGHT}
      />
      <View style={styles.words}>
        <KindLabel icon="briefcase" label={offers.label.work} color={WHITE} light />
        <ScaledText numberOfLines={3} style={[V8.priceSub, styles.line]}>
          {work ? `${offers.forBrands}: ${figures}` : offers.workWith(title)}
        </ScaledText>
      </View>
      <Press role="button" hitSlop={6} onPress={() => onOpen()} style={styles.button}>
        <ScaledText style={[V8.miniChat, { color: NIGHT }]}>{offers.view}</ScaledText>
      </Press>
    </Shell>
  );
}

/**
 * The words take the room that is left and may shrink, so the button keeps its width. The button
 * is at least 34 high, and its `hitSlop` of 6 above and below makes that 46 to the finger.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 13,
    padding: 12,
    borderWidth: 1,
    borderRadius: CHAT.size.offerRadius,
    borderCurve: 'continuous',
    backgroundColor: NIGHT,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { color: 'rgba(255,255,255,0.74)' },
  button: {
    minHeight: 34,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: WHITE,
  },
});
