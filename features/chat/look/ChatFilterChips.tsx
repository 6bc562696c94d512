/*
 * Draws a sideways scrolling row of chips of which one is selected, exposed as a tab list. It
 * holds no selection of its own: a press reports the chip's key through onChange, and the look
 * changes once the caller passes that key back as value.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useSelectedColour } from '@/kit/theme/useSelectedColour';
import { Press } from '@/kit/press/Press';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { hasSidewaysBar, sidewaysBar } from '@/kit/layout/sidewaysBar';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useChatLook } from '@/kit/chat/useChatLook';

/**
 * Key is inferred from the caller's options, so value and onChange are held to the same set of
 * strings.
 */
interface ChatFilterChipsProps<Key extends string> {
  options: readonly { key: Key; label: string; icon?: KitIconName }[];
  value: Key;
  /**
   * Runs on every press, also on the chip that is already selected.
   */
  onChange: (key: Key) => void;
  /**
   * Names the whole row for assistive technology; it is not drawn.
   */
  label: string;
}

/** What a chat can be narrowed to, above its posts. */
export function ChatFilterChips<Key extends string>(props: ChatFilterChipsProps<Key>) {
  const { options, value, onChange, label } = props;
  const { c } = useTheme();
  const selected = useSelectedColour();
  const { rule } = useChatLook();
  return (
    <View style={{ borderBottomWidth: 1, borderBottomColor: rule }}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={hasSidewaysBar}
        keyboardShouldPersistTaps="handled"
        style={sidewaysBar}
      >
        <View role="tablist" accessibilityLabel={label} style={styles.row}>
          {options.map(({ key, label: name, icon }) => {
            // Keys should be unique within options: two equal ones would both show as selected and
            // clash as React keys. A value that matches no option leaves all chips unselected.
            const on = key === value;
            return (
              <Press
                key={key}
                feel="round"
                role="tab"
                accessibilityState={{ selected: on }}
                hitSlop={tapSlop(44, HEIGHT)}
                onPress={() => onChange(key)}
                style={[styles.chip, { backgroundColor: on ? selected : c.sheet }]}
              >
                {icon ? <KitIcon name={icon} size={16} color={on ? '#FFFFFF' : c.meta} /> : null}
                <ScaledText
                  numberOfLines={1}
                  style={[styles.label, on && styles.on, { color: on ? '#FFFFFF' : c.ink }]}
                >
                  {name}
                </ScaledText>
              </Press>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The least height of a chip, which may grow with larger text. It also feeds tapSlop, next to the
 * 44 points wanted for touch, and gives the corner radius of 17, so a change here moves all three
 * together.
 */
const HEIGHT = 34;
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 14, paddingVertical: 8 },
  chip: {
    minHeight: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: HEIGHT / 2,
    borderCurve: 'continuous',
  },
  label: typeStyle('chip'),
  on: { fontFamily: font.rn.bold },
});
