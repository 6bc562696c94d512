import { Platform } from 'react-native';

/** Movements run beside the app's own thread on the phone; a browser has no such driver. */
export const nativeDriver = Platform.OS !== 'web';
