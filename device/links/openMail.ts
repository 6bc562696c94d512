import { Linking } from 'react-native';

/** Hands a "mailto:" link to the mail app. Says whether one took it, which a browser cannot know. */
export const openMail = async (link: string): Promise<boolean> =>
  link.startsWith('mailto:') &&
  Linking.openURL(link).then(
    () => true,
    () => false,
  );
