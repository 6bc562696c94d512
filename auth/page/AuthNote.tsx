import { StyleSheet, View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useAuthColours } from './authColours';

interface AuthNoteProps {
  title: string;
  body?: string;
  action?: string;
  onAction?: () => void;
}

const INFO =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="#E8481C" stroke-width="2" ' +
  'stroke-linecap="round" stroke-linejoin="round"><circle cx="12" cy="12" r="9"/><path d="M12 8h.01M12 11.5V16"/></svg>';

/** What a person should know before they go on. */
export function AuthNote({ title, body, action, onAction }: AuthNoteProps) {
  const { c, isDark } = useTheme();
  const { muted, link } = useAuthColours();
  return (
    <View role="status" aria-live="polite" style={[styles.card, { backgroundColor: c.sheet }]}>
      <View style={[styles.tile, { backgroundColor: isDark ? '#3A2A22' : '#FFF1E8' }]}>
        <SvgDrawing document={INFO} width={18} height={18} />
      </View>
      <View style={styles.words}>
        <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>{title}</Text>
        {body ? <Text style={[typeStyle('meta'), { lineHeight: 20, color: muted }]}>{body}</Text> : null}
        {action && onAction ? (
          <Press role="button" hitSlop={8} onPress={onAction} style={styles.action}>
            <Text style={[typeStyle('meta'), { fontFamily: font.rn.bold, color: link }]}>{action}</Text>
          </Press>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 14, borderRadius: 20, borderCurve: 'continuous' },
  tile: { width: 36, height: 36, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2, justifyContent: 'center' },
  action: { alignSelf: 'flex-start', minHeight: 28, justifyContent: 'center' },
});
