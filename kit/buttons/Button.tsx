/*
 * Draws a labelled button and decides what one press does. Surface, bar height and form state come
 * in through contexts; buttonLook and buttonSize turn them into colours and measures, and FitLabel
 * draws the title. A press passes its guards in a fixed order: second tap or loading, then
 * disabled, then a reason against it, and only then the caller's action with its feedback. The
 * hint of a disabled button goes up to the row through a context, or stands under the button where
 * no row takes it.
 */
import { useContext, useEffect } from 'react';
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { type ButtonFit, buttonSize } from './buttonSizes';
import { buttonLook, type ButtonSurface, type ButtonVariant, type MiniTone } from './buttonLooks';
import {
  BarButtonContext,
  HintGateContext,
  MiniLineContext,
  OffGradientContext,
  RowHintContext,
  RowTitleContext,
  useInCard,
  useOnPopup,
  usePreviewScope,
} from '../contexts';
import { light, tap } from '../feedback';
import { FitLabel } from './FitLabel';
import { Grad } from '../pictures/Grad';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/glyphNames';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconSize } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Press } from '../press/Press';
import type { PressProps } from '../press/pressFeel';
import { tellDisabled } from '../press/tellDisabled';
import { useSecondTap } from '../press/useSecondTap';
import { showToast } from '../dialogs/showToast';
import { MIN_TAP, tapSlop } from './tapSlop';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

export interface ButtonProps extends Omit<
  PressProps,
  'children' | 'style' | 'feel' | 'disabled' | 'onPress'
> {
  title: string;
  onPress?: (event: GestureResponderEvent) => void;
  variant?: ButtonVariant;
  miniTone?: MiniTone;
  /** A mini button in the accent pair. */
  accent?: boolean;
  kitIcon?: KitIconName;
  kitIconSize?: KitIconSize;
  kitIconStroke?: number;
  icon?: IconName;
  iconAfter?: boolean;
  loading?: boolean;
  disabled?: boolean;
  /** Why the button cannot act yet: a press says so instead of acting. */
  whyNot?: string | null | false;
  /** Tells under a disabled button why it is. */
  hint?: string | null;
  small?: boolean;
  tall?: boolean;
  /** Fills the width of its parent; off hugs the label. */
  full?: boolean;
  height?: number;
  exactHeight?: number;
  fit?: ButtonFit;
  /** The surface it stands on, where that is not the one around it. */
  on?: ButtonSurface;
  /** Sends, pays or buys: held back while a creator looks at the community as a member. */
  send?: boolean;
}

export function Button({
  title,
  onPress,
  variant = 'primary',
  miniTone,
  accent,
  kitIcon,
  kitIconSize,
  kitIconStroke,
  icon,
  iconAfter = false,
  loading = false,
  disabled = false,
  whyNot,
  hint,
  small,
  tall,
  full,
  height,
  exactHeight,
  fit,
  on,
  send = false,
  ref,
  ...rest
}: ButtonProps) {
  const { c } = useTheme();
  const inCard = useInCard();
  const onPopup = useOnPopup();
  const bar = useContext(BarButtonContext);
  const gate = useContext(HintGateContext);
  const flat = useContext(OffGradientContext);
  const miniLine = useContext(MiniLineContext);
  const row = useContext(RowTitleContext);
  const previewing = usePreviewScope() !== null;
  const isSecondTap = useSecondTap(title);

  // Preview turns off only buttons marked send; they then dim and refuse like any disabled one.
  const off = disabled || (send && previewing);
  // A button with a name of its own has said enough.
  const about = rest.accessibilityLabel || rest['aria-label'] ? null : row;
  const mini = variant === 'mini';
  // An explicit surface wins; otherwise a card or a popup counts as card and anything else as
  // canvas.
  const look = buttonLook(c, {
    variant,
    miniTone,
    accent,
    on: on ?? (inCard || onPopup ? 'card' : 'canvas'),
  });
  // With no explicit height, small gives a button other than mini a height of 42 and a corner of
  // at most 14 (42 × 0.34, rounded); inside a bar the bar's height replaces the 42.
  const size = buttonSize({ variant, small, tall, height, exactHeight, fit, bar });
  // Unset, a mini button leaves its alignment to the parent and the other variants stretch; true
  // stretches any variant and false hugs the label.
  const hugging = full === undefined ? (mini ? undefined : 'stretch') : full ? 'stretch' : 'flex-start';

  // A form shows its hints when a button that cannot act yet is pressed, so it must feel the press.
  const isHeld = loading || (off && !gate);
  // The order matters: a disabled button in a form reveals the hints even when whyNot is set, so
  // no toast shows. Without a form around it, a disabled button is already disabled at the Press.
  const press = (event: GestureResponderEvent) => {
    if (isSecondTap() || loading) return;
    if (off) {
      gate?.reveal();
    } else if (whyNot) {
      showToast(whyNot, { icon: 'info', bottom: bar ? 100 : 104 });
    } else {
      // The action goes first, so one that throws gives no feedback. It is not awaited: with an
      // async action the feedback comes as soon as the promise is returned.
      onPress?.(event);
      if (variant === 'primary') light();
      else tap();
    }
  };

  // The spinner takes the icon's place and stands before the title even with iconAfter. A kitIcon
  // wins over an icon.
  const mark = loading ? (
    <ActivityIndicator size={size.icon} color={look.ink} />
  ) : kitIcon ? (
    <KitIcon name={kitIcon} size={kitIconSize ?? size.icon} stroke={kitIconStroke} color={look.ink} />
  ) : icon ? (
    <Icon name={icon} size={size.icon} color={look.ink} />
  ) : null;

  // Props after the spread cannot be overridden by the caller, while the role, the hint and the
  // tap area before it can. The disabled prop follows isHeld but aria-disabled follows off, so in
  // a form the button reports itself disabled and still takes the press. A whyNot alone sets
  // neither, so that button keeps its full look.
  const button = (
    <Press
      role="button"
      aria-describedby={about?.id}
      accessibilityHint={about?.words}
      hitSlop={tapSlop(MIN_TAP, size.height)}
      {...rest}
      ref={tellDisabled(off, isHeld, ref)}
      onPress={press}
      disabled={isHeld}
      aria-disabled={off || loading}
      aria-busy={loading}
      feel={off || loading ? 'none' : 'control'}
      style={[
        styles.box,
        {
          alignSelf: hugging,
          borderRadius: size.radius,
          paddingHorizontal: size.paddingX,
          backgroundColor: look.gradient && flat ? c.primarySolid : look.fill,
        },
        exactHeight === undefined ? { minHeight: size.height } : { height: size.height },
        look.border ? { borderWidth: 1.5, borderColor: look.border } : null,
        look.shadow && look.shadow !== 'none' && !off ? { boxShadow: look.shadow } : null,
        off && { opacity: look.gradient ? 0.4 : 0.45 },
      ]}
    >
      {look.gradient && !flat ? <Grad colors={look.gradient} angle={180} radius={size.radius} /> : null}
      <View style={[styles.content, { gap: size.gap }]}>
        {iconAfter && !loading ? null : mark}
        <FitLabel
          title={title}
          size={size.fontSize}
          style={{
            color: look.ink,
            fontFamily: mini ? font.rn.semibold : font.rn.bold,
            lineHeight: mini ? miniLine : size.lineHeight,
            letterSpacing: 0,
            textAlign: 'center',
          }}
        />
        {iconAfter && !loading ? mark : null}
      </View>
    </Press>
  );
  // A button that is only loading shows no hint.
  return <WithHint hint={off ? hint : null}>{button}</WithHint>;
}

/** The same button under its short name. */
export const Btn = Button;

/** A row of buttons draws the hint itself, once above them; elsewhere it stands under the button. */
function WithHint({ hint, children }: { hint: string | null | undefined; children: React.ReactNode }) {
  const { c } = useTheme();
  const setRowHint = useContext(RowHintContext);
  // The cleanup clears the row's line when the hint goes or the button unmounts; without it an
  // outdated reason would stay above the row.
  useEffect(() => {
    if (!hint || !setRowHint) return undefined;
    setRowHint(hint);
    return () => setRowHint(null);
  }, [hint, setRowHint]);
  if (!hint || setRowHint) return children;
  return (
    <View style={{ gap: 6 }}>
      {children}
      <Text style={{ fontSize: fs.meta, lineHeight: lh.meta, textAlign: 'center', color: c.meta }}>
        {hint}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
});
