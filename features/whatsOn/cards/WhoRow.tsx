/*
 * Heads a card with the creator's avatar and name, the community, a rating and, where it applies,
 * a bell that works as a switch. The row is made to lie over a card that is pressable as a whole:
 * its texts pass touches on and the bell keeps its own. The rating line is also used apart from
 * the row and draws nothing when there is no rating to word.
 */
import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { ratingWords } from '../words/crowdWords';
import { shownName } from '../words/Words';
import { EventAvatar } from './EventRow';
import { useCanRemind } from './useCanRemind';
import type { CardProps } from './WhatsOnCardActions';

export function RatingLine({ card }: { card: Pick<WhatsOnCard, 'creator'> }) {
  const { c } = useTheme();
  const rating = ratingWords(useStrings().whatsOn, card);
  if (!rating) return null;
  return (
    <Text variant="m" numberOfLines={1}>
      <Text style={{ color: c.gold.ink }}>{'★ '}</Text>
      {rating}
    </Text>
  );
}

/**
 * The bell needs both a handler and something to be reminded of. It shows the card's own reminded
 * flag and keeps no state here, so it changes when the card it is given changes.
 */
export function WhoRow({ card, actions: { onRemind } }: CardProps) {
  const { c } = useTheme();
  const { aRemind } = useStrings().whatsOn;
  const { reminded } = card;
  const canRemind = useCanRemind(card);
  return (
    <View style={styles.row}>
      <View style={styles.who}>
        <EventAvatar card={card} size={32} />
        <View style={styles.words}>
          <Text variant="m" numberOfLines={1}>
            <Text weight="bold">{shownName(card)}</Text>
            {` · ${card.community.name}`}
          </Text>
          <RatingLine card={card} />
        </View>
        {card.locked && !card.live && <KitIcon name="lock" size="s" />}
      </View>
      {onRemind && canRemind && (
        <Press
          feel="round"
          role="switch"
          accessibilityLabel={aRemind(card.title)}
          accessibilityState={{ checked: reminded }}
          hitSlop={10}
          onPress={() => onRemind(card)}
          style={[styles.bell, reminded && { backgroundColor: c.primarySoft }]}
        >
          <KitIcon name="bell" size={20} filled={reminded} color={reminded ? c.primary : c.ink3} />
        </Press>
      )}
    </View>
  );
}

/**
 * With box-none the row itself ignores touches but its children may take them; who then opts out
 * with none, which leaves the bell. The bell is 34 wide and its press adds a slop of 10 on each
 * side, so it answers across 54.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, pointerEvents: 'box-none' },
  who: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, pointerEvents: 'none' },
  words: { flex: 1, minWidth: 0 },
  bell: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
});
