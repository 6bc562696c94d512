import { Alert } from 'react-native';
import { create } from 'zustand';

import { alertSlots } from './alertSlots';
import { whenInFront } from './whenInFront';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertSpec {
  title: string;
  message?: string | null;
  buttons: AlertButton[];
}

/** The alerts that the app has to draw itself: on a phone there are none. */
export const useAlerts = create<{ open: readonly AlertSpec[] }>(() => ({ open: [] }));

export const closeAlert = (_alert: AlertSpec) => undefined;

/**
 * Shows the system's own alert. Android forgets one that comes while another app, or the camera, is in front: it waits
 * until its person is back. One that has to give way to the next is answered as by its "cancel" button.
 */
export function showAlert(title: string, message: string | null | undefined, buttons: AlertButton[]) {
  const onDismiss = buttons.find(({ style }) => style === 'cancel')?.onPress;
  const answers = buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress() {
      alertSlots.answered();
      onPress?.();
    },
  }));
  whenInFront(() => Alert.alert(title, message ?? undefined, answers, { onDismiss }));
}
