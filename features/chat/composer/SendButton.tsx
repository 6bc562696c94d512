import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { light } from '@/kit/feedback';
import { Grad } from '@/kit/pictures/Grad';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import type { MenuPlace } from './HoldMenu';
import { HoldMenu } from './lateParts';
import { iconSizeOn, RoundButton } from './RoundButton';
import type { RoundLook } from './useComposerLook';

/** The clock that marks a planned message. */
export const SELECTED_BLUE = '#2563EB';
const HOLD_MS = 350;

interface SendButtonProps {
  look: RoundLook;
  label: string;
  canSend: boolean;
  sending: boolean;
  /** With it the button can be held to choose when. */
  onSchedule?: () => void;
  /** Sends at once what was planned for later. */
  onSendNow?: () => void;
  onHold: () => void;
  isPlanned: boolean;
  onSend: () => void;
}

export function SendButton(props: SendButtonProps) {
  const { look, label, canSend, sending, onSchedule, onHold, isPlanned, onSend, onSendNow = onSend } = props;
  const { planned } = useStrings().composer;
  const window = useWindowDimensions();
  const box = useRef<ViewInstance>(null);
  const [menu, setMenu] = useState<MenuPlace | null>(null);

  function hold() {
    if (!canSend) return;
    light();
    onHold();
    box.current?.measureInWindow((x, y, width) =>
      setMenu({ right: window.width - (x + width), bottom: window.height - y + space[2] }),
    );
  }
  const thenDo = (act: () => void) => () => {
    setMenu(null);
    act();
  };
  return (
    <View ref={box} collapsable={false}>
      <RoundButton
        look={look}
        label={label}
        accessibilityHint={onSchedule && planned.holdTip}
        accessibilityState={{ disabled: !canSend, busy: sending }}
        onPress={onSend}
        delayLongPress={HOLD_MS}
        onLongPress={onSchedule && hold}
      >
        {sending ? (
          <ActivityIndicator color={look.ink} />
        ) : (
          <KitIcon name="send" size={iconSizeOn(look.size)} color={look.ink} />
        )}
      </RoundButton>
      {isPlanned ? (
        <View role="img" aria-label={planned.badge} style={styles.badge}>
          <KitIcon name="clock" size={14} stroke={2.2} color={SELECTED_BLUE} />
        </View>
      ) : null}
      {menu && onSchedule ? (
        <HoldMenu
          place={menu}
          onClose={() => setMenu(null)}
          onSend={thenDo(onSendNow)}
          onSchedule={thenDo(onSchedule)}
        />
      ) : null}
    </View>
  );
}

interface SendPillProps {
  title: string;
  height: number;
  canSend: boolean;
  sending: boolean;
  onSend: () => void;
}

/** The send button of hosts that put it in words. */
export function SendPill({ title, height, canSend, sending, onSend }: SendPillProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      accessibilityState={{ disabled: !canSend, busy: sending }}
      onPress={onSend}
      style={[styles.pill, { height, borderRadius: height / 2, backgroundColor: c.primarySolid }]}
    >
      <Grad colors={c.button} angle={180} radius={height / 2} />
      {sending ? (
        <ActivityIndicator color="#FFFFFF" />
      ) : (
        <Text numberOfLines={1} style={styles.words}>
          {title}
        </Text>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 4px rgba(13,17,28,0.22)',
  },
  pill: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 22 },
  words: { ...typeStyle('value'), fontFamily: font.rn.bold, color: '#FFFFFF' },
});
