import { Linking } from 'react-native';

/** The link that the app was opened with. */
export const launchUrl = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;
