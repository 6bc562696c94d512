import { Linking } from 'react-native';

/** Hands a "geo:" link to the phone's map app. Says whether one took it. */
export const openMapApp = async (link: string): Promise<boolean> =>
  link.startsWith('geo:') &&
  Linking.openURL(link).then(
    () => true,
    () => false,
  );
