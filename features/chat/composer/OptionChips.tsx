import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { hasSidewaysBar, sidewaysBar } from '@/kit/layout/sidewaysBar';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { goesOutWords } from '../schedule/goesOutWords';
import type { MessageOptions } from './MessageOptions';

interface OptionChipsProps {
  options: MessageOptions;
  onChange: (options: MessageOptions) => void;
  onSchedule: () => void;
}

/** What is chosen for the next message. A press takes it back; the time opens its sheet. */
export function OptionChips({ options, onChange, onSchedule }: OptionChipsProps) {
  const { feed, chatLines } = useStrings();
  const { sendAt, topic, silent, pin, archiveHours } = options;
  const drop = (changes: Partial<MessageOptions>) => () => onChange({ ...options, ...changes });
  if (!sendAt && !topic && !silent && !pin && !archiveHours) return null;
  const archive = feed.archiveChoices.find(({ hours }) => hours === archiveHours)?.label ?? feed.archiveAfter;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={hasSidewaysBar}
      keyboardShouldPersistTaps="handled"
      style={[styles.chips, sidewaysBar]}
      contentContainerStyle={styles.row}
    >
      {sendAt ? (
        <OptionChip
          icon="clock"
          label={feed.sched.goesOut(goesOutWords(sendAt, chatLines.locale))}
          onPress={onSchedule}
          clear={{ label: feed.sched.clear, onPress: drop({ sendAt: undefined }) }}
        />
      ) : null}
      {topic ? (
        <OptionChip icon="hash" label={`#${topic.title}`} onPress={drop({ topic: undefined })} />
      ) : null}
      {silent ? <OptionChip icon="bell-off" label={feed.silent} onPress={drop({ silent: false })} /> : null}
      {pin ? <OptionChip icon="pin" label={feed.pinAfter} onPress={drop({ pin: false })} /> : null}
      {archiveHours ? (
        <OptionChip icon="archive" label={archive} onPress={drop({ archiveHours: undefined })} />
      ) : null}
    </ScrollView>
  );
}

interface OptionChipProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  clear?: { label: string; onPress: () => void };
}

function OptionChip({ icon, label, onPress, clear }: OptionChipProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.chip, { backgroundColor: c.primarySoft }]}>
      <Press
        role="button"
        accessibilityState={{ selected: true }}
        hitSlop={6}
        onPress={onPress}
        style={styles.body}
      >
        <Icon name={icon} size={15} color={c.primaryStrong} />
        <Text numberOfLines={1} style={[typeStyle('pill'), { color: c.primaryStrong }]}>
          {label}
        </Text>
      </Press>
      {clear ? (
        <Press role="button" aria-label={clear.label} hitSlop={10} onPress={clear.onPress}>
          <Icon name="x" size={14} color={c.primaryStrong} />
        </Press>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  /** They leave by the edge of the bar, not before it. */
  chips: { marginHorizontal: -space[3] },
  row: { gap: 8, paddingHorizontal: space[3] },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    borderCurve: 'continuous',
  },
  body: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
