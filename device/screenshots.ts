import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import { AppState } from 'react-native';

const nothing = () => undefined;

/** Until the function that it gives is called, the phone takes no picture of the app. Each reason stands for itself. */
export function blockScreenshots(reason: 'group' | 'lock'): () => void {
  preventScreenCaptureAsync(reason).catch(nothing);
  return () => void allowScreenCaptureAsync(reason).catch(nothing);
}

/** Keeps the app out of the app switcher's pictures while that is wanted; in front, screenshots stay possible. */
export function hideFromSwitcher(isWanted: () => boolean): () => void {
  let show: () => void = nothing;
  const left = AppState.addEventListener('blur', () => {
    if (isWanted()) show = blockScreenshots('lock');
  });
  const back = AppState.addEventListener('focus', () => show());
  return () => {
    left.remove();
    back.remove();
    show();
  };
}
