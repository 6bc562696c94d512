import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/core/api/webUrl';

import { Grad } from './Grad';
import { Img } from './Img';

/** Each niche has a picture on the web host; "other" has none. */
export const nicheCoverUrl = (niche: string | null | undefined) =>
  niche && niche !== 'other' ? `${WEB_URL}/niche-pic/${niche}.webp` : null;

interface DefaultCoverProps {
  niche?: string | null;
  /** Two colours, the one of the top left corner first. */
  colors: readonly string[];
  w?: number;
  h?: number;
}

/** Six-digit colours can be made to let the picture through; others stay as they are. */
export const seeThrough = (colour: string, alpha: string) =>
  /^#[\da-f]{6}$/i.test(colour) ? colour + alpha : colour;

/** The cover of a community without a picture of its own. */
export function DefaultCover({ niche, colors, w, h }: DefaultCoverProps) {
  const [from = 'transparent', to = from] = colors;
  const picture = nicheCoverUrl(niche);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Grad colors={[from, to]} />
      {picture ? (
        <>
          <Img uri={picture} w={w} h={h} style={[StyleSheet.absoluteFill, styles.clear]} fallback={null} />
          <Grad colors={[seeThrough(from, '57'), seeThrough(to, '2e')]} />
        </>
      ) : null}
    </View>
  );
}

interface CoverArtProps extends DefaultCoverProps {
  uri?: string | null;
  recyclingKey?: string;
}

/** A cover picture over the whole of its parent, or what stands for it. */
export const CoverArt = ({ uri, niche, colors, w, h, recyclingKey }: CoverArtProps) => (
  <Img
    uri={uri}
    w={w}
    h={h}
    {...(recyclingKey && { recyclingKey })}
    style={StyleSheet.absoluteFill}
    fallback={<DefaultCover niche={niche} colors={colors} w={w} />}
  />
);

const styles = StyleSheet.create({ clear: { backgroundColor: 'transparent' } });
