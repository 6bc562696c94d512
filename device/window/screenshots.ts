import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

const nothing = () => undefined;

/** Until the function that it gives is called, the phone takes no picture of the app. Each reason stands for itself. */
export function blockScreenshots(reason: 'group' | 'pane' | 'note' | 'lock'): () => void {
  preventScreenCaptureAsync(reason).catch(nothing);
  return () => void allowScreenCaptureAsync(reason).catch(nothing);
}
