import { shareText, type TextToShare } from '@/device/links/shareText';

import { shortenLinksIn, shortShareUrl } from './shortLinks';

/** How a share ended: offered to other apps, or only copied. */
export type ShareOutcome = 'shared' | 'copied';

/** Shares a text, and a link beside it, with their links made short. */
export async function shareOrCopy({ message, url, title }: TextToShare): Promise<ShareOutcome> {
  const [text, link] = await Promise.all([shortenLinksIn(message), url && shortShareUrl(url)]);
  await shareText({ message: text, ...(link && { url: link }), ...(title && { title }) });
  return 'shared';
}
