/*
 * Draws the preview of a link: an optional picture band, then the site over the title. The band
 * appears for a picture, a video or both. Nothing here handles a press, not even the play mark.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubHead } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';

export interface LinkData {
  site: string;
  title?: string | null;
  url: string;
  imageUri?: string | null;
  /**
   * Puts the play mark in the band. With no imageUri the band is still drawn, with the mark on the
   * plain inset colour.
   */
  video?: boolean;
}

/**
 * An empty title falls back to the url just as a null one does, because the test is || and not ??.
 */
export function LinkChannel({ data: { site, title, url, imageUri, video } }: HubBodyProps<LinkData>) {
  const { c } = useTheme();
  const { hubLinks } = useStrings();
  return (
    <>
      {imageUri || video ? (
        <View style={[styles.picture, { backgroundColor: c.inset }]}>
          {imageUri ? (
            <Img uri={imageUri} w={720} recyclingKey={imageUri} style={StyleSheet.absoluteFill} />
          ) : null}
          {video ? (
            <View accessible role="img" aria-label={hubLinks.playVideo} style={styles.play}>
              <KitIcon name="playfill" size={22} color="#0D111C" />
            </View>
          ) : null}
        </View>
      ) : null}
      <HubSection rule={false}>
        <HubHead kicker={site} title={title || url} />
      </HubSection>
    </>
  );
}

/**
 * The padding counts inside the play disc's width of 56, which leaves 50 for the 22 wide icon. It
 * starts at 6 + 14 = 20 instead of 17, so 3 to the right of the true centre.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1.9, alignItems: 'center', justifyContent: 'center' },
  play: {
    width: 56,
    height: 56,
    // A triangle looks centred a little to the right.
    paddingLeft: 6,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.92)',
  },
});
