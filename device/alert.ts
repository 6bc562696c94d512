import { Alert } from 'react-native';
import { create } from 'zustand';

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

/** Shows the system's own alert. */
export const showAlert = (title: string, message: string | null | undefined, buttons: AlertButton[]) =>
  Alert.alert(title, message ?? undefined, buttons);
