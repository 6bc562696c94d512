import { Linking } from 'react-native';

import { isWebAddress } from './isWebAddress';

/** Opens an address in the app that it belongs to, or else in the browser. Says whether it opened. */
export const openOutside = async (url: string): Promise<boolean> =>
  isWebAddress(url) &&
  Linking.openURL(url).then(
    () => true,
    () => false,
  );
