import * as Clipboard from 'expo-clipboard';

/** Says whether the text was copied. */
export const copyText = (text: string): Promise<boolean> => Clipboard.setStringAsync(text).catch(() => false);

/** The copied text; empty when there is none or the person keeps it. */
export const pasteText = (): Promise<string> => Clipboard.getStringAsync().catch(() => '');
