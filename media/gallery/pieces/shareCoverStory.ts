import { downloadFile } from '@/device/files/downloadFile';
import { canSharePictures, shareStoredPicture } from '@/device/pictures/shareStoredPicture';

import { copyShareText } from '../../sharing/copyShare';
import type { ShareOutcome } from '../../sharing/shareOrCopy';

interface CoverStory {
  url: string;
  coverUrl?: string | null;
  title: string;
}

/** Offers a cover to other apps as a story, with the link on the clipboard. */
export async function shareStory({ url, coverUrl, title }: CoverStory): Promise<ShareOutcome> {
  await copyShareText(url);
  if (!coverUrl || !(await canSharePictures())) return 'copied';
  const last = coverUrl.split(/[?#]/)[0]!.split('/').at(-1)!;
  const name = `cover-${last.replace(/[^\w.-]/g, '') || 'image'}`;
  try {
    const uri = await downloadFile(coverUrl, 'story', name);
    await shareStoredPicture({ uri, title });
    return 'shared';
  } catch {
    return 'copied';
  }
}
