import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface EventPillProps {
  text?: string;
  /** Strong words before the text. */
  lead?: string;
  /** Strong words after it. */
  strong?: string;
  after?: string;
  icon?: KitIconName;
  warn?: boolean;
}

/** Something that happened in a thread of messages. */
export function EventPill({
  text = '',
  lead,
  strong,
  after = '',
  icon = 'check',
  warn = false,
}: EventPillProps) {
  const { c, isDark } = useTheme();
  const ring = isDark ? 'rgba(255,255,255,0.08)' : 'rgba(13,17,28,0.12)';
  const words = text.trim();
  const bold = [styles.bold, { color: c.ink }];
  return (
    <View style={[styles.pill, { backgroundColor: c.sheet, boxShadow: `0 0 0 1px ${ring}` }]}>
      <KitIcon name={icon} size="xs" color={warn ? c.danger : c.primary} />
      <Text numberOfLines={1} style={[styles.line, { color: c.ink2 }]}>
        {lead ? <Text style={bold}>{lead.trim()}</Text> : null}
        {lead && words ? ' ' : ''}
        {words}
        {strong && (words || lead) ? ' ' : ''}
        {strong ? <Text style={bold}>{strong.trim()}</Text> : null}
        {after.trim() ? ` ${after.trim()}` : ''}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 6,
    maxWidth: '92%',
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  line: { ...typeStyle('event'), flexShrink: 1 },
  bold: { fontFamily: font.rn.extrabold, fontSize: fs.meta, lineHeight: lh.meta },
});
