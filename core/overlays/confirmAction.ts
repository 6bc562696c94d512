import { showAlert } from '@/device/alert';

interface Question {
  title: string;
  message?: string | null;
  confirmLabel: string;
  cancelLabel: string;
  /** Paints the confirming button as one that takes something away; true when left out. */
  destructive?: boolean;
  onConfirm: () => void;
}

/** Asks in the system's own window before something that matters. */
export function confirmAction({
  title,
  message,
  confirmLabel,
  cancelLabel,
  destructive,
  onConfirm,
}: Question) {
  showAlert(title, message, [
    { text: cancelLabel, style: 'cancel' },
    { text: confirmLabel, style: destructive === false ? 'default' : 'destructive', onPress: onConfirm },
  ]);
}
