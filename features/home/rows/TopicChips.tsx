import { StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { NICHE_ICON } from '@/kit/cards/nicheMaps';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { nicheMark } from '@/shell/niche/nicheColors';

import { useTopicWord } from './useTopicWord';

interface TopicChipsProps {
  kinds: readonly NicheKey[];
  picked: readonly string[];
  onToggle: (kind: NicheKey) => void;
  inCard?: boolean;
}

export function TopicChips({ kinds, picked, onToggle, inCard = false }: TopicChipsProps) {
  const { c } = useTheme();
  const topicWord = useTopicWord();
  const rest = inCard ? { backgroundColor: c.inset } : [styles.lifted, { backgroundColor: c.sheet }];
  return (
    <View role="group" style={[styles.chips, !inCard && styles.centred]}>
      {kinds.map((kind) => {
        const on = picked.includes(kind);
        const mark = nicheMark(kind);
        return (
          <Press
            key={kind}
            role="checkbox"
            aria-label={topicWord(kind)}
            accessibilityState={{ checked: on }}
            onPress={() => onToggle(kind)}
            style={[styles.chip, { minHeight: inCard ? 44 : 42 }, on ? { backgroundColor: mark } : rest]}
          >
            <Icon name={NICHE_ICON[kind]} size={18} color={on ? '#FFFFFF' : mark} />
            <Text
              numberOfLines={1}
              style={[typeStyle(on ? 'itemStrong' : 'rowTight'), { color: on ? '#FFFFFF' : c.ink }]}
            >
              {topicWord(kind)}
            </Text>
            {on ? <KitIcon name="check" size={14} stroke={2.6} color="#FFFFFF" /> : null}
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 10 },
  centred: { justifyContent: 'center' },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 13, borderRadius: 14 },
  lifted: { boxShadow: '0 4px 12px rgba(20,28,60,0.06)' },
});
