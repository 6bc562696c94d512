/*
 * Draws a share card in its several formats, from a ready-made face and a scale `k`. CardFace
 * picks the ink and background, builds picture, words, link and code once, and then places them in
 * a row for linkedin or in a column for the others. Sizes are multiplied by `k`, so a small
 * preview and a large picture keep the same proportions. Cover and avatar sign in to the
 * PicturesComing set while they load, so whoever provides it can tell when the card is complete.
 */
import { createContext, useContext, useEffect, useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/kit/people/Avatar';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { QrCode } from '@/media/QrCode';

import { CardLink, CardText } from './CardText';
import { type ShareCardFace, withAlpha } from './cardFormats';

const DARK_INK = '#1B2236';
/**
 * The veil over a cover grows darker downwards, from 0.28 to 0.82, to keep white words readable on
 * bright pictures.
 */
const OVER_PHOTO = ['rgba(8,11,22,0.28)', 'rgba(8,11,22,0.52)', 'rgba(8,11,22,0.82)'];

const QR_SIZE = { story: 104, post: 78, whatsapp: 78, linkedin: 104 };

/** Notes which pictures of a card are still on their way; without it nobody waits for them. */
export const PicturesComing = createContext<Set<string> | null>(null);

/** For a picture of the card: it tells when it has come. */
function usePictureComing(uri: string | null | undefined) {
  // Without a provider this is null, and the pictures load without being counted.
  const coming = useContext(PicturesComing);
  // The id belongs to the component and not to the address, so two pictures with the same address
  // are still counted apart.
  const name = useId();
  useEffect(() => {
    // A picture without an address will never report back, so it must not be added: the set would
    // never become empty.
    if (!uri || !coming) return undefined;
    coming.add(name);
    // Leaving the card or changing the address signs the picture out, so nobody waits for one that
    // is gone.
    return () => void coming.delete(name);
  }, [uri, coming, name]);
  // A failed picture counts as come, too, or one broken address would hold up the whole card.
  // Changing the set does not cause a render; its owner has to look at it.
  const came = () => void coming?.delete(name);
  return { inShot: coming !== null, onDisplay: came, onError: came };
}

/** Out of focus: a sign on the cover would lie across the name. It reaches over the edges, where a blur fades. */
function Cover({ uri, k }: { uri: string; k: number }) {
  const coming = usePictureComing(uri);
  // The picture reaches 24 design units past each side, 48 at a `k` of 2. That is twice the blur
  // radius, so the faded rim falls outside and is cut off by the card.
  const out = -24 * k;
  return (
    <>
      <Img
        {...coming}
        uri={uri}
        blurRadius={12 * k}
        style={{ position: 'absolute', top: out, right: out, bottom: out, left: out }}
      />
      <Grad colors={OVER_PHOTO} angle={180} />
    </>
  );
}

function Face({ face, size, ink }: { face: ShareCardFace; size: number; ink: string }) {
  const uri = publicAssetUrl(face.avatarKey);
  const coming = usePictureComing(uri);
  // The ring is 4.5 percent of the picture, but at least 2: a size of 60 gives 2.7, a size of 40
  // would give 1.8 and is raised to 2.
  const ring = Math.max(2, size * 0.045);
  // A tile's outer corner is the inner one plus the ring, which keeps the two curves parallel: at
  // 60 that is 18 + 2.7 = 20.7. For a disc, `size` is already more than half the box, so the box
  // comes out round.
  const box = {
    padding: ring,
    borderRadius: face.tile ? size * 0.3 + ring : size,
    backgroundColor: withAlpha(ink, ink === DARK_INK ? 0.1 : 0.9),
  };
  const corners = { width: size, height: size, borderRadius: face.tile ? size * 0.3 : size / 2 };
  // Has the same size and outline as the picture it stands in for, so the ring fits around either.
  const instead = (
    <Avatar name={face.title} size={size} shape={face.tile ? 'tile' : 'disc'} hue={face.theme} primary />
  );
  return (
    <View style={box}>
      <Img {...coming} uri={uri} w={size} h={size} style={corners} fallback={instead} />
    </View>
  );
}

/** A creator's or a community's card, drawn `k` times as large as its design. */
export function CardFace({ face, k }: { face: ShareCardFace; k: number }) {
  const { format, look, bg, url } = face;
  // A photo look for which no cover address comes falls back to the rings on the plain gradient.
  // Its ink stays white, because that hangs on the look and not on the cover.
  const cover = look === 'photo' ? publicAssetUrl(face.coverKey) : null;
  const ink = look === 'light' ? DARK_INK : '#FFFFFF';
  const inRow = format === 'linkedin';
  const isStory = format === 'story';
  const link = url ? <CardLink k={k} url={url} ink={ink} join={face.join} center={!inRow} /> : null;
  // The code lies on its own white ground with dark modules whatever the ink is, as scanners need
  // the contrast and a clear margin.
  const code = url ? (
    <View style={{ padding: 5 * k, borderRadius: 12 * k, backgroundColor: '#FFFFFF' }}>
      <QrCode value={url} size={QR_SIZE[format] * k} dark={DARK_INK} />
    </View>
  ) : null;
  // The design size is 92 for a story, 48 for linkedin and 60 otherwise; a story at a `k` of 3
  // gets a picture of 276.
  const picture = <Face face={face} size={(isStory ? 92 : inRow ? 48 : 60) * k} ink={ink} />;
  // Only the story format is tall enough for two title lines and four subtitle lines; the others
  // get one and two.
  const words = (
    <>
      <CardText
        k={k}
        variant="heading"
        color={ink}
        center={!inRow}
        lines={isStory ? 2 : 1}
        text={face.title}
      />
      {face.subtitle ? (
        <CardText
          k={k}
          variant="note"
          color={ink}
          dim={0.88}
          center={!inRow}
          lines={isStory ? 4 : 2}
          text={face.subtitle}
        />
      ) : null}
      <CardText k={k} variant="caption" color={ink} dim={0.8} center={!inRow} text={face.facts} />
    </>
  );
  // The order is the layering: gradient first, then cover or rings, and the words on top. In the
  // column, the free height goes between the upper block and the code with its link.
  return (
    <View style={styles.face}>
      <Grad colors={bg} angle={150} />
      {cover ? <Cover uri={cover} k={k} /> : <Rings ink={ink} k={k} />}
      {inRow ? (
        <View style={[styles.row, { padding: 24 * k, gap: 20 * k }]}>
          <View style={[styles.words, { gap: 4 * k }]}>
            <View style={{ marginBottom: 4 * k }}>{picture}</View>
            {words}
            {link}
          </View>
          {code}
        </View>
      ) : (
        <View
          style={[styles.column, { padding: (isStory ? 24 : 20) * k, paddingTop: (isStory ? 44 : 20) * k }]}
        >
          <View style={[styles.top, { gap: (isStory ? 8 : 3) * k }]}>
            <View style={{ marginBottom: (isStory ? 8 : 3) * k }}>{picture}</View>
            {words}
          </View>
          <View style={styles.top}>
            {code}
            {link}
          </View>
        </View>
      )}
    </View>
  );
}

/** Two faint rings beyond the corners give a plain ground some depth. */
const Rings = ({ ink, k }: { ink: string; k: number }) => {
  // A radius of 200 is more than half of either ring, 130 and 100, so one shared value makes both
  // round. The offsets are negative, so that only a part of each shows.
  const ring = { position: 'absolute', borderRadius: 200 * k, borderColor: withAlpha(ink, 0.07) } as const;
  return (
    <>
      <View
        style={[
          ring,
          { width: 260 * k, height: 260 * k, top: -120 * k, right: -110 * k, borderWidth: 34 * k },
        ]}
      />
      <View
        style={[
          ring,
          { width: 200 * k, height: 200 * k, bottom: -110 * k, left: -90 * k, borderWidth: 26 * k },
        ]}
      />
    </>
  );
};

/**
 * `overflow: 'hidden'` on the face cuts off the rings and the oversized cover, which both reach
 * past its edges.
 */
const styles = StyleSheet.create({
  face: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  column: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  top: { alignSelf: 'stretch', alignItems: 'center' },
});
