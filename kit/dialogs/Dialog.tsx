import type { ReactNode } from 'react';
import { Modal, ScrollView, StyleSheet, View } from 'react-native';

import { KeyboardAvoiding } from '@/device/window/KeyboardAvoiding';

import { PopupContext } from '../contexts';
import { AnyIcon, type AnyIconName } from '../icons/AnyIcon';
import { useLowWindow } from '../layout/windowKind';
import { useCoverOnClose } from '../press/SecondTapCover';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface DialogProps {
  title: string;
  body?: ReactNode;
  icon?: AnyIconName;
  /** Draws the card where it is placed, in a window that is already there. */
  inline?: boolean;
  /** What is picked here: in a low window it scrolls, and the buttons stay in sight. */
  content?: ReactNode;
  /** The buttons, and a field before them. They alone close the dialog. */
  children?: ReactNode;
}

export function Dialog({ inline = false, ...card }: DialogProps) {
  const { c } = useTheme();
  const noteTouch = useCoverOnClose(!inline);
  const centred = (
    <KeyboardAvoiding style={[styles.window, { backgroundColor: c.scrim }]}>
      <View style={styles.centre} onStartShouldSetResponderCapture={noteTouch}>
        <DialogCard {...card} />
      </View>
    </KeyboardAvoiding>
  );
  if (inline) return centred;
  return (
    <Modal
      aria-label={card.title}
      transparent
      visible
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
    >
      {centred}
    </Modal>
  );
}

function DialogCard({ title, body, icon, content, children }: DialogProps) {
  const { c } = useTheme();
  // There, every line of the words counts.
  const low = useLowWindow();
  return (
    <View style={[styles.card, { backgroundColor: c.popup, boxShadow: c.shadow.toast }]}>
      <PopupContext.Provider value="sheet">
        <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.content}>
          {icon && !low ? (
            <View style={[styles.icon, { backgroundColor: c.primarySoft }]}>
              <AnyIcon name={icon} size={24} color={c.primaryStrong} />
            </View>
          ) : null}
          <Text role="heading" style={[typeStyle('title'), styles.centred, { color: c.ink }]}>
            {title}
          </Text>
          {body ? (
            <Text selectable style={[typeStyle('sheetSub'), styles.centred, { color: c.meta }]}>
              {body}
            </Text>
          ) : null}
          {content ? <View style={styles.picked}>{content}</View> : null}
        </ScrollView>
        {children ? (
          <ScrollView
            bounces={false}
            style={styles.below}
            contentContainerStyle={styles.buttons}
            keyboardShouldPersistTaps="handled"
          >
            {children}
          </ScrollView>
        ) : null}
      </PopupContext.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: {
    width: '100%',
    maxWidth: 360,
    maxHeight: '90%',
    padding: 20,
    gap: 16,
    borderRadius: 28,
    borderCurve: 'continuous',
  },
  /** In a low window the words make room first, down to the title. What stands among the buttons scrolls, too. */
  scroll: { flexGrow: 0, flexShrink: 1000, minHeight: 38 },
  below: { flexGrow: 0, flexShrink: 1, margin: -20, marginTop: -16 },
  content: { gap: 8, paddingVertical: 6, paddingHorizontal: 4 },
  icon: {
    alignSelf: 'center',
    width: 56,
    height: 56,
    marginBottom: 8,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  centred: { textAlign: 'center' },
  picked: { marginTop: 14, marginHorizontal: -4 },
  // It reaches to the edge of the card, or it would cut off the shadow of a button.
  buttons: { gap: 8, padding: 20, paddingTop: 16 },
});
