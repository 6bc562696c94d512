import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { useWideKind, webRailWidth } from '../layout/windowKind';
import { Press } from '../press/Press';
import { useCoverOnClose } from '../press/SecondTapCover';
import type { ToastTone } from './showToast';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import type { Palette } from '../theme/palette';
import { useTheme } from '../theme/useTheme';

export interface ToastProps {
  text: string;
  sub?: string;
  icon?: KitIconName;
  tone?: ToastTone;
  /** The action's label. */
  action?: string;
  onAction?: () => void;
  onClose?: () => void;
  bottom?: number;
  /** Stands this far from the window's top instead. */
  top?: number;
  /** What is taken at the window's foot. */
  above?: number;
}

const WIDTH = 440;
const ROOMY = 36;

function usePlace(bottom: number, above: number, top?: number): ViewStyle {
  const { width } = useWindowDimensions();
  const kind = useWideKind();
  if (top !== undefined) {
    if (kind === 'phone') return { left: 14, right: 14, top };
    return { ...(kind === 'column' ? { left: (width - WIDTH) / 2 } : { right: 32 }), width: WIDTH, top };
  }
  const clear = (own: number) => (above ? Math.max(own, above + 4) : own);
  if (kind === 'web') return { left: webRailWidth(width) + 24, maxWidth: WIDTH, bottom: clear(24) };
  if (kind === 'phone') return { left: 14, right: 14, bottom: clear(bottom) };
  return { left: (width - WIDTH) / 2, width: WIDTH, bottom: clear(kind === 'tablet' ? 28 : bottom + 4) };
}

const toneOf = (icon: KitIconName): ToastTone => {
  if (icon === 'check') return 'done';
  if (icon === 'alert') return 'failed';
  return icon === 'x' || icon === 'clock' ? 'care' : 'info';
};

const pairOf = (tone: ToastTone, c: Palette) =>
  ({ done: c.mint, failed: c.red, care: c.gold, info: { tint: c.primarySoft, ink: c.primary } })[tone];

/** The card of a short notice. It stays until its owner takes it away. */
export function Toast({
  text,
  sub,
  icon = 'check',
  tone,
  action,
  onAction,
  onClose,
  bottom = 104,
  top,
  above = 0,
}: ToastProps) {
  const { c, isDark } = useTheme();
  const { close } = useStrings().uiKit;
  const pair = pairOf(tone ?? toneOf(icon), c);
  const edge = isDark ? 'rgba(255,255,255,0.08)' : 'rgba(13,17,28,0.08)';
  // Beside a button, a phone has no room for more than a few words.
  const isBelow = useWideKind() === 'phone' && text.length > ROOMY;
  const button = action ? (
    <Press
      role="button"
      hitSlop={8}
      onPress={onAction}
      style={[styles.action, isBelow && styles.below, { backgroundColor: c.primarySolid }]}
    >
      <Text style={[typeStyle('mini'), styles.onSolid]}>{action}</Text>
    </Press>
  ) : null;
  return (
    <View
      role="alert"
      aria-live="polite"
      onStartShouldSetResponderCapture={useCoverOnClose(true)}
      style={[
        styles.card,
        usePlace(bottom, above, top),
        { backgroundColor: c.sheet, borderColor: edge, boxShadow: c.shadow.toast },
      ]}
    >
      <View style={[styles.disc, { backgroundColor: pair.tint }]}>
        <KitIcon name={icon} size={16} color={pair.ink} />
      </View>
      <View style={styles.words}>
        <Text style={typeStyle('itemStrong')} numberOfLines={3}>
          {text}
        </Text>
        {sub ? (
          <Text style={[typeStyle('meta'), { color: c.meta }]} numberOfLines={3}>
            {sub}
          </Text>
        ) : null}
        {isBelow ? button : null}
      </View>
      {isBelow ? null : button}
      {onClose ? (
        <Press role="button" aria-label={close} hitSlop={10} onPress={onClose} style={styles.close}>
          <KitIcon name="x" size={16} color={c.ink3} />
        </Press>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingLeft: 12,
    paddingRight: 14,
    borderRadius: 20,
    borderCurve: 'continuous',
    borderWidth: 1,
  },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 2, alignItems: 'flex-start' },
  below: { marginTop: 8, marginBottom: 2 },
  action: { minHeight: 34, borderRadius: 12, paddingHorizontal: 13, paddingVertical: 8 },
  onSolid: { color: '#FFFFFF' },
  close: { padding: 2 },
});
