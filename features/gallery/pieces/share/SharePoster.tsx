/*
 * Shows a share card in its portrait form, as a picture in a rounded frame of the width it is
 * given. The picture's address is built from the card, the language and the chosen look. The same
 * look is set around the drawn card that serves as fallback, so both ways of showing the card
 * follow one choice.
 */
import { View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { CardPicture } from '@/features/share/sheet/CardPicture';
import { DrawnCard } from '@/features/share/sheet/DrawnCard';
import { ModeOverride } from '@/kit/theme/themeScopes';
import { useTheme } from '@/kit/theme/useTheme';
import { usePictureLook } from '@/media/sharing/cards/pictureLook';
import { CARD_PX, type ShareCardRef, shareCardUrl } from '@/media/sharing/cards/shareCardUrl';

interface SharePosterProps {
  card: ShareCardRef;
  width: number;
  title: string;
  sub?: string;
  kind: string;
}

/** A share card that stands by itself on a page. */
export function SharePoster({ card, width, title, sub, kind }: SharePosterProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const { preview, making } = useStrings().shareNL;
  const look = usePictureLook((picture) => picture.look);
  const { w, h } = CARD_PX.portrait;
  // Keeps the card's own proportions at any width, in whole points: for sides of 4 to 5, a width
  // of 301 gives 376.25, which becomes 376.
  const height = Math.round((width * h) / w);
  const req = { card, kind, title, sub, message: '', url: '' };
  return (
    <View
      role="img"
      aria-label={preview}
      style={{ width, height, borderRadius: 14, overflow: 'hidden', backgroundColor: c.inset }}
    >
      <CardPicture
        uri={shareCardUrl(card, 'portrait', locale, undefined, look)}
        width={width}
        making={making}
        contentFit="contain"
        fallback={
          <ModeOverride.Provider value={look}>
            <DrawnCard req={req} />
          </ModeOverride.Provider>
        }
      />
    </View>
  );
}
