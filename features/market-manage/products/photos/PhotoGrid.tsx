import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { PendingUpload } from '@/features/chat/attach/heldFiles';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { ProgressRing } from './ProgressRing';
import { PHOTO_MAX, type Photos } from './usePhotos';

const TILE = 96;
const SHADE = 'rgba(0,0,0,0.6)';

export function PhotoGrid({ photos }: { photos: Photos }) {
  const { c } = useTheme();
  const words = useStrings().forms.photos;
  const { keys, uploads } = photos;
  const [sheet, setSheet] = useState({ open: false, key: '', number: 0, of: 0 });
  const close = () => setSheet({ ...sheet, open: false });
  const closeAnd = (act: (key: string) => void) => () => {
    act(sheet.key);
    close();
  };
  const count = keys.length + uploads.length;
  const running = uploads.filter(({ error }) => !error).length;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text style={[typeStyle('label'), { color: c.meta }]}>{words.label}</Text>
        <Text style={[typeStyle('label'), { color: c.meta }]}>{words.count(count, PHOTO_MAX)}</Text>
      </View>
      <View style={styles.grid}>
        {keys.map((key, at) => (
          <Removable key={key} number={at + 1} onRemove={() => photos.remove(key)}>
            <Press
              role="button"
              aria-label={words.sheetTitle(at + 1, keys.length)}
              onPress={() => setSheet({ open: true, key, number: at + 1, of: keys.length })}
              style={styles.tile}
            >
              <ProductImage assetId={key} size={TILE} square />
              {at === 0 ? <Text style={[typeStyle('metaTight'), styles.cover]}>{words.cover}</Text> : null}
            </Press>
          </Removable>
        ))}
        {uploads.map((upload, at) => (
          <Removable
            key={upload.key}
            number={keys.length + at + 1}
            onRemove={() => photos.dismiss(upload.key)}
          >
            <UploadTile upload={upload} onRetry={() => photos.retry(upload.key)} />
          </Removable>
        ))}
        {count < PHOTO_MAX ? (
          <Press
            role="button"
            onPress={photos.add}
            style={[styles.tile, styles.middle, { backgroundColor: c.inset }]}
          >
            <KitIcon name="camera" color={c.primary} />
            <Text style={[typeStyle('label'), { color: c.primary }]}>{words.add}</Text>
          </Press>
        ) : null}
      </View>
      <Text aria-live="polite" style={[typeStyle('metaTight'), { color: c.meta }]}>
        {running > 0 ? words.uploadingN(running) : words.tapHint}
      </Text>
      <Sheet
        open={sheet.open}
        onClose={close}
        title={words.sheetTitle(sheet.number, sheet.of)}
        subtitle={words.sheetLine}
      >
        <View style={styles.section}>
          <View style={styles.large}>
            <ProductImage assetId={sheet.key} fill contain />
          </View>
          {sheet.number > 1 ? <Button title={words.makeCover} onPress={closeAnd(photos.makeCover)} /> : null}
          <Button variant="danger" height={52} title={words.remove} onPress={closeAnd(photos.remove)} />
        </View>
      </Sheet>
    </View>
  );
}

function Removable(props: { number: number; onRemove: () => void; children: ReactNode }) {
  const words = useStrings().forms.photos;
  return (
    <View>
      {props.children}
      <Press
        role="button"
        aria-label={words.removeOne(props.number)}
        onPress={props.onRemove}
        style={styles.corner}
      >
        <View style={[styles.disc, styles.middle]}>
          <KitIcon name="x" size="s" color="#FFFFFF" />
        </View>
      </Press>
    </View>
  );
}

function UploadTile({ upload, onRetry }: { upload: PendingUpload; onRetry: () => void }) {
  const { c } = useTheme();
  const words = useStrings().forms.photos;
  return (
    <View style={styles.tile}>
      <Img uri={upload.uri} contentFit="cover" style={StyleSheet.absoluteFill} />
      {upload.error ? (
        <Press role="button" onPress={onRetry} style={[styles.tile, styles.middle, styles.shaded]}>
          <View style={[styles.disc, styles.middle, { backgroundColor: c.danger }]}>
            <KitIcon name="alert" size="s" color="#FFFFFF" />
          </View>
          <Text style={[typeStyle('metaTight'), styles.retry]}>{words.retry}</Text>
        </Press>
      ) : (
        <View
          role="progressbar"
          aria-label={words.uploadingPct(upload.pct)}
          style={[styles.tile, styles.middle, styles.shaded]}
        >
          <ProgressRing pct={upload.pct} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { width: TILE, height: TILE, borderRadius: radius.inner, overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  shaded: { backgroundColor: SHADE },
  cover: {
    position: 'absolute',
    left: 6,
    bottom: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    color: '#FFFFFF',
    backgroundColor: SHADE,
  },
  corner: { position: 'absolute', top: -4, right: -4, padding: 9 },
  disc: { width: 26, height: 26, borderRadius: 13, backgroundColor: SHADE },
  retry: { color: '#FFFFFF', textAlign: 'center', paddingHorizontal: 4 },
  large: { height: 230, marginBottom: 8 },
});
