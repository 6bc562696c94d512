import * as Clipboard from 'expo-clipboard';

/** Says whether the text was copied. */
export const copyText = (text: string): Promise<boolean> => Clipboard.setStringAsync(text).catch(() => false);
