import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

import { type AnyIconName, AnyIcon } from '../icons/AnyIcon';
import type { IconName } from '../icons/glyphNames';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import type { Palette } from '../theme/palette';
import { useTheme } from '../theme/useTheme';

const tones = {
  accent: (c: Palette) => ({ ink: c.primaryStrong, tint: c.primarySoft }),
  gold: (c: Palette) => c.gold,
  red: (c: Palette) => c.red,
  mint: (c: Palette) => c.mint,
  meta: (c: Palette) => ({ ink: c.meta, tint: c.inset }),
};
export type NoteTone = keyof typeof tones;

/** What went wrong is said at once, what went well in its turn. */
const saidAs: Partial<Record<NoteTone, Pick<ViewProps, 'role' | 'aria-live'>>> = {
  red: { role: 'alert', 'aria-live': 'assertive' },
  mint: { role: 'status', 'aria-live': 'polite' },
};

interface NoteProps {
  text?: ReactNode;
  title?: string;
  icon?: IconName;
  kitIcon?: KitIconName;
  tone?: NoteTone;
  /** Beside the text, mostly a small button. */
  action?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A short remark in the flow of a page. */
export function Note({ text, title, icon, kitIcon, tone = 'accent', action, children, style }: NoteProps) {
  const { c } = useTheme();
  const { ink, tint } = tones[tone](c);
  const name: AnyIconName | undefined = kitIcon ?? icon;
  const body = text ?? children;
  return (
    <View {...saidAs[tone]} style={[styles.note, { backgroundColor: tint }, style]}>
      {name ? <AnyIcon name={name} size={20} color={ink} /> : null}
      <View style={styles.words}>
        {title ? <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>{title}</Text> : null}
        {typeof body === 'string' || Array.isArray(body) ? (
          <Text style={[typeStyle('meta'), styles.body, { color: c.ink2 }]}>{body}</Text>
        ) : (
          body
        )}
      </View>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  body: { lineHeight: 19 },
});
