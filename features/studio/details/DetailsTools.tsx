/*
 * Draws one toggle button for each row of TOOLS and a counter pushed to the far end. It holds no
 * state: the caller says through active which marks hold at the cursor, and a press only reports
 * its key through onTool. A button therefore changes its look once the caller passes a new active,
 * not by being pressed.
 */
import { StyleSheet, View } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * The const assertion keeps each key a literal; without it ToolKey would widen to string. A row
 * added here makes the compiler ask for its label, and for its command in the COMMANDS of
 * DetailsInput.
 */
const TOOLS = [
  { key: 'bold', glyph: 'B', look: { fontFamily: font.rn.extrabold } },
  { key: 'italic', glyph: 'I', look: { fontStyle: 'italic' } },
  { key: 'underline', glyph: 'U', look: { textDecorationLine: 'underline' } },
  { key: 'bullet', glyph: '•', look: null },
] as const;
export type ToolKey = (typeof TOOLS)[number]['key'];

export interface DetailsToolsProps {
  labels: Record<ToolKey, string>;
  count: string;
  /** What holds at the cursor. */
  active: Partial<Record<ToolKey, boolean>>;
  onTool: (key: ToolKey) => void;
}

export function DetailsTools({ labels, count, active, onTool }: DetailsToolsProps) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      {TOOLS.map(({ key, glyph, look }) => (
        <Press
          key={key}
          role="button"
          aria-label={labels[key]}
          accessibilityState={{ selected: Boolean(active[key]) }}
          hitSlop={4}
          onPress={() => onTool(key)}
          style={[styles.tool, active[key] && { backgroundColor: c.primarySolid }]}
        >
          <Text style={[styles.glyph, look, { color: active[key] ? '#FFFFFF' : c.ink2 }]}>{glyph}</Text>
        </Press>
      ))}
      <Text style={[styles.count, { color: c.meta }]}>{count}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: -4,
    marginHorizontal: -6,
    marginBottom: 8,
  },
  tool: { width: 38, height: 34, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  glyph: { fontFamily: font.rn.bold, fontSize: 16, lineHeight: 20 },
  count: { ...typeStyle('meta'), fontSize: 13, marginLeft: 'auto', marginRight: 6 },
});
