/*
 * Sends a link, its words and its picture by the way the person chose. act serves the sheet's
 * buttons and open the apps; both are wrapped by alone, which marks the running way, reports the
 * outcome to the owner and shows the matching toast. Card addresses are built here from the
 * request, the language and the chosen look.
 */
import { useState } from 'react';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openOutside } from '@/device/links/openOutside';
import { canSharePictures, shareStoredPicture } from '@/device/pictures/shareStoredPicture';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { fetchCard } from '@/media/sharing/cards/fetchCard';
import { usePictureLook } from '@/media/sharing/cards/pictureLook';
import { shareCardUrl } from '@/media/sharing/cards/shareCardUrl';
import { actionPicture, type SheetAction } from '@/media/sharing/cards/sheetActions';
import {
  type PictureShareOutcome,
  savePicture,
  sharePicture,
  shareStory,
} from '@/media/sharing/cards/sharePicture';
import { copyShareLink, copyShareText } from '@/media/sharing/copyShare';
import { shareAppUrl, shareTextAppUrl } from '@/media/sharing/shareAppUrl';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { shortenLinksIn, shortShareUrl } from '@/media/sharing/shortLinks';
import { withShareLink } from '@/media/sharing/withShareLink';

import type { ShareRequest } from '../openShare';
import type { ShareTextDraft } from './useShareText';

export type ShareApp = 'whatsapp' | 'instagram' | 'linkedin' | 'x' | 'more';

const INSTAGRAM = 'https://www.instagram.com/';

/** The name that picture files get on this device. */
export const CARD_NAME = 'zelmora';

/** Sends a request on its way, one way at a time, and tells the person what happened. */
export function useSharing(
  request: ShareRequest,
  text: ShareTextDraft,
  onOutcome: (outcome: PictureShareOutcome) => void,
) {
  const { shareNL, shareTextNL } = useStrings();
  const locale = useLocale();
  const look = usePictureLook((picture) => picture.look);
  // Holds the way that is under way, which also lets the sheet show its button as loading.
  const [running, setRunning] = useState<SheetAction | ShareApp | null>(null);
  const { url, title } = request;
  const portrait = shareCardUrl(request.card, 'portrait', locale, undefined, look);
  // A function, so the text is made at the moment of sending. 'more' is the target whose text the
  // sheet shows.
  const message = () => withShareLink(text.textFor('more'), url);

  // 'shared' has no words and so no toast. pasteWords matter only when the link was put on the
  // clipboard beside a shared picture.
  function tell(outcome: PictureShareOutcome, pasteWords: string) {
    const words = {
      shared: null,
      copied: shareNL.linkCopied,
      'shared-link-copied': pasteWords,
      saved: shareNL.saved,
      'no-picture': shareNL.noPicture,
      denied: shareNL.denied,
    }[outcome];
    const isFailure = outcome === 'no-picture' || outcome === 'denied';
    if (words) showToast(words, isFailure ? { tone: 'care' } : { icon: 'check' });
  }

  async function act(action: SheetAction): Promise<PictureShareOutcome> {
    // The size follows from the action alone. An action without one has no picture and copies the
    // link.
    const size = actionPicture(action);
    if (!size) {
      // A link that the clipboard refuses is offered as a text.
      return copyShareLink(url).then(
        () => {
          success();
          return 'copied' as const;
        },
        () => shareOrCopy({ message: '', url }),
      );
    }
    const picture = shareCardUrl(request.card, size, locale, undefined, look);
    if (action === 'download') return savePicture(picture, CARD_NAME);
    const send = action === 'story' ? shareStory : sharePicture;
    return send(picture, CARD_NAME, { message: message(), url, title });
  }

  async function open(app: ShareApp): Promise<PictureShareOutcome> {
    if (app === 'more') return shareOrCopy({ message: message(), title });
    // The link is put in first, so that shortening covers it too.
    const words = await shortenLinksIn(withShareLink(text.textFor(app), url));
    if (app === 'whatsapp' || app === 'x') {
      await openOutside(shareTextAppUrl(app, words));
      return 'shared';
    }
    // Neither of these takes a text along: it waits on the clipboard, unless the browser refuses that.
    const isCopied = await copyShareText(words).then(
      () => true,
      () => false,
    );
    // Only Instagram gets a picture, and it is fetched only if the device can share one. LinkedIn,
    // or a fetch without a result, goes on to opening the app's address below.
    const picture =
      app === 'instagram' && (await canSharePictures()) && (await fetchCard(portrait, CARD_NAME));
    if (picture) {
      // Shown before the share dialog opens, and only if the words did reach the clipboard.
      if (isCopied) showToast(shareTextNL.pasteWithPicture, { icon: 'check' });
      await shareStoredPicture({ uri: picture, title });
      return 'shared';
    }
    if (isCopied) showToast(shareTextNL.captionCopied(shareNL.apps[app]), { icon: 'check' });
    // Where the app has no address for a link, Instagram's front page opens.
    await openOutside(shareAppUrl(app, { url: await shortShareUrl(url) }) ?? INSTAGRAM);
    return 'shared';
  }

  // Wraps a way of sending so that one runs at a time. What it throws is caught here, so callers
  // may drop the promise.
  const alone =
    <Way extends SheetAction | ShareApp>(go: (way: Way) => Promise<PictureShareOutcome>) =>
    async (way: Way) => {
      // A press that finds another way running is dropped, with no outcome and no toast.
      if (running) return;
      setRunning(way);
      const pasteWords = way === 'story' ? shareNL.pasteSticker : shareNL.pasteWithPicture;
      try {
        const outcome = await go(way);
        onOutcome(outcome);
        tell(outcome, pasteWords);
      } catch {
        // After a throw the owner hears of no outcome, so the sheet keeps the one before.
        showToast(shareNL.noPicture, { tone: 'failed' });
      }
      // Reached after success and failure alike, because the catch does not throw on; otherwise
      // the buttons would stay blocked.
      setRunning(null);
    };

  return { running, act: alone(act), open: alone(open) };
}
