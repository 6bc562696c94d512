import type { CaptionLine } from '@/contract/reels';
import { showAlert } from '@/device/alert';
import type { Strings } from '@/strings/Strings';

/** Lines that somebody may have corrected are written anew only when they say so. */
export function askToReplace(
  lines: readonly CaptionLine[] | undefined,
  words: Strings['reels']['captions'],
  go: () => void,
) {
  if (!lines?.length) return go();
  return showAlert(words.replaceAsk, words.replaceBody, [
    { text: words.keepLines, style: 'cancel' },
    { text: words.replace, style: 'destructive', onPress: go },
  ]);
}
