/*
 * Draws the newest open alert as a card over a dimmed screen. The list of open alerts lives in
 * `useAlerts`; this host only reads its last entry, and an answer takes that entry out through
 * `closeAlert`. Pressing a button and closing the window both run through the same `answer`, so
 * the alert is closed in either case before a handler runs.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { type AlertButton, type AlertSpec, closeAlert, useAlerts } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { PopupContext } from '@/kit/contexts';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { Text } from '@/kit/text/Text';
import { space } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Keyed by the style of an alert's button; a new style needs an entry here to get a variant.
 */
const looks = { cancel: 'secondary', destructive: 'danger', default: 'primary' } as const;

/** Shows alerts where the platform has none of its own. */
export function AlertHost() {
  // With alerts A and B open, B is shown, and A comes back once B is closed. An empty list gives
  // undefined, and nothing is drawn.
  const alert = useAlerts(({ open }) => open.at(-1));
  return alert ? <AlertCard alert={alert} /> : null;
}

function AlertCard({ alert }: { alert: AlertSpec }) {
  const { c } = useTheme();
  const { title, message, buttons } = alert;
  // Closing comes first, so that an alert opened by the handler follows one that has already been
  // dismissed. Without a button it only closes.
  const answer = (button: AlertButton | undefined) => {
    closeAlert(alert);
    button?.onPress?.();
  };
  // Closing the window counts as pressing the cancel button. Where the alert has none, `find`
  // gives undefined and no handler runs.
  const cancel = () => answer(buttons.find(({ style }) => style === 'cancel'));
  // The text serves as the key, so two buttons of one alert must not share it.
  const drawn = buttons.map((button) => (
    <Button
      key={button.text}
      title={button.text}
      variant={looks[button.style ?? 'default']}
      onPress={() => answer(button)}
    />
  ));
  // Only a pair is laid out in a row; one button, or three, are stacked in the order listed.
  // `toReversed` makes a new array and leaves `drawn` as it is.
  return (
    <ModalWindow open animation="fade" onClose={cancel}>
      <View style={styles.scrim}>
        <View
          role="alertdialog"
          aria-modal
          aria-label={title}
          style={[styles.card, { backgroundColor: c.popup }]}
        >
          <ScrollView style={styles.words} contentContainerStyle={styles.gap}>
            <Text variant="t20" role="heading">
              {title}
            </Text>
            {message ? <Text tone="muted">{message}</Text> : null}
          </ScrollView>
          <PopupContext.Provider value="sheet">
            {buttons.length === 2 ? (
              // The first one listed stands on the right, and below when the labels need the width.
              <ButtonRow style={styles.buttons}>{drawn.toReversed()}</ButtonRow>
            ) : (
              <ButtonStack style={styles.buttons}>{drawn}</ButtonStack>
            )}
          </PopupContext.Provider>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space[5],
    backgroundColor: 'rgba(5,8,20,0.6)',
  },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '100%',
    gap: space[3],
    padding: space[5],
    borderRadius: 22,
    borderCurve: 'continuous',
  },
  // In a low window they scroll, and the buttons stay in reach.
  words: { flexGrow: 0, flexShrink: 1 },
  gap: { gap: space[3] },
  buttons: { gap: space[2], marginTop: space[1] },
});
