import type { TextToShare } from './shareText';
import { askToCopy } from '../files/textToCopy';

/** Offers a text to other apps. A browser without a window for it gets one of the app's own. */
export async function shareText(text: TextToShare) {
  if (!navigator.share) return askToCopy(text);
  const { message, url, title } = text;
  try {
    await navigator.share({ text: message, ...(url && { url }), ...(title && { title }) });
  } catch (error) {
    // The person may have turned away. Any other refusal is the browser's: the press was too long ago.
    if ((error as Error).name !== 'AbortError') await askToCopy(text);
  }
  return undefined;
}
