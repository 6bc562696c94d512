import { Linking } from 'react-native';

/** This app's page in the phone's settings. Says whether it opened. */
export const openAppSettings = (): Promise<boolean> =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
