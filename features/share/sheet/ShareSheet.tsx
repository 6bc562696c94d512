/*
 * Lays out the share sheet: the card's preview with its size and look, the message, the row of
 * apps and the action buttons. It reads the item anew, and from that come the card's version and
 * the facts in the text. useShareText makes the words and useSharing sends them, while the sheet
 * keeps the latest outcome and hands it over on closing.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { canSharePictures } from '@/device/pictures/shareStoredPicture';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Segmented } from '@/kit/choices/Segmented';
import { Sheet } from '@/kit/sheet/Sheet';
import { showToast } from '@/kit/dialogs/showToast';
import { prepareCard } from '@/media/sharing/cards/fetchCard';
import { usePictureLook } from '@/media/sharing/cards/pictureLook';
import { DEFAULT_SHEET_SIZE, SHEET_SIZES, shareCardUrl } from '@/media/sharing/cards/shareCardUrl';
import { type SheetAction, sheetActions } from '@/media/sharing/cards/sheetActions';
import type { PictureShareOutcome } from '@/media/sharing/cards/sharePicture';
import { shortShareUrl } from '@/media/sharing/shortLinks';

import type { ShareRequest } from '../openShare';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import { AppRow } from './AppRow';
import { cardNow } from './cardNow';
import { LookSwitch } from './LookSwitch';
import { Preview } from './Preview';
import { ShareTextCard } from './ShareTextCard';
import { useShareText } from './useShareText';
import { CARD_NAME, useSharing } from './useSharing';

interface ShareSheetProps {
  req: ShareRequest;
  /**
   * Gets undefined when the sheet is closed before any way has ended with an outcome.
   */
  onClose: (outcome?: PictureShareOutcome) => void;
}

/**
 * Asks the device once whether it can share pictures. Until the answer comes the actions are those
 * of a device that can, so the buttons may change shortly after opening.
 */
function useActions(): SheetAction[] {
  const [savesInstead, setSavesInstead] = useState(false);
  // void keeps the promise from being returned, since React would take a returned value for a
  // cleanup function.
  useEffect(() => void canSharePictures().then((can) => setSavesInstead(!can)), []);
  return sheetActions(savesInstead);
}

const ICONS = { share: 'shareArrow', story: 'image', download: 'download', copyLink: 'link' } as const;
/**
 * The width that a link card may take, so that the choices beside it keep their space.
 */
const ROOM = 170;

/** Everything that a link can take along, and the ways that it can go. */
export function ShareSheet({ req, onClose }: ShareSheetProps) {
  const texts = useStrings().shareNL;
  const locale = useLocale();
  // Preview and useSharing read the look from the same hook, so a change here reaches the picture
  // that is sent as well.
  const { look, set: setLook } = usePictureLook();
  const [size, setSize] = useState(DEFAULT_SHEET_SIZE);
  // A ref, because the outcome is not drawn and is needed only on closing. A later outcome
  // replaces an earlier one, also when it is 'denied'.
  const last = useRef<PictureShareOutcome>(undefined);
  // The empty defaults only fill the query's key; without an item the query is not enabled.
  const { slug = '', id = '' } = req.item ?? {};
  // Whoever has just corrected it sends it as it is now.
  const read = useQuery({ ...sharedItemQuery(slug, id), enabled: !!req.item, staleTime: 0 });
  // An item from the cache is used at once while the new read runs. Only a first read with nothing
  // cached holds the picture back, and after a failed read the card goes as requested.
  const item = read.data;
  const card = cardNow(req.card, item);
  // The words go to everybody: of what is for one group they tell no time, place or price.
  const text = useShareText(req, item?.forAll ? item : undefined);
  // Passes on the card with its new version in place of the one in the request, so that preview
  // and sent picture tell the same facts.
  const sharing = useSharing({ ...req, card }, text, (outcome) => {
    last.current = outcome;
  });
  const actions = useActions();
  const names: Record<SheetAction, string> = {
    share: texts.share,
    story: texts.sizes.story,
    download: texts.savePicture,
    copyLink: texts.copyLink,
  };
  // Built again when size, look, language or card version changes. Once it is displayed,
  // prepareCard is called with this same address.
  const picture = shareCardUrl(card, size, locale, undefined, look);
  // A browser lets nobody copy long after the press: the short link is ready by then.
  useEffect(() => void shortShareUrl(req.url), [req.url]);

  return (
    <Sheet
      open
      tall
      onClose={() => onClose(last.current)}
      title={texts.title(req.kind)}
      footer={
        <ButtonRow>
          {actions.map((action, at) => (
            <Button
              key={action}
              title={names[action]}
              kitIcon={ICONS[action]}
              variant={at ? 'secondary' : 'primary'}
              loading={sharing.running === action}
              onPress={() => void sharing.act(action)}
            />
          ))}
        </ButtonRow>
      }
    >
      <View style={styles.parts}>
        <View style={styles.picture}>
          <Preview
            req={req}
            size={size}
            uri={read.isLoading ? null : picture}
            item={item}
            label={texts.preview}
            making={texts.making}
            room={ROOM}
            onShown={() => void prepareCard(picture, CARD_NAME)}
          />
          <View style={styles.choices}>
            <Segmented
              kind="value"
              label={texts.sizesLabel}
              options={SHEET_SIZES.map((key) => ({ key, label: texts.sizes[key] }))}
              value={size}
              onChange={setSize}
            />
            <LookSwitch look={look} onLook={setLook} />
          </View>
        </View>
        <ShareTextCard share={text} onCopied={(words) => showToast(words, { icon: 'check' })} />
        <AppRow onApp={(app) => void sharing.open(app)} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  parts: { gap: 18 },
  picture: { flexDirection: 'row', alignItems: 'center', gap: 18 },
  choices: { flex: 1, gap: 10 },
});
