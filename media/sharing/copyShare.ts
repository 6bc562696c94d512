import { copyText } from '@/device/links/clipboard';

import { shortShareUrl } from './shortLinks';

/** Puts a text or a link on the clipboard; fails when the browser does not allow it. */
export async function copyShareText(text: string): Promise<void> {
  if (!(await copyText(text))) throw new Error('The clipboard was refused');
}

/** Puts the short form of a link on the clipboard. */
export const copyShareLink = async (url: string): Promise<void> => copyShareText(await shortShareUrl(url));
