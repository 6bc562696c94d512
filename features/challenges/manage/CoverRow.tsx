/*
 * Keeps a challenge's cover picture and draws the form row that adds or removes it. The form calls
 * useCover itself and hands the result to CoverRow, so the same object also gives the form the key
 * to save.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { Img } from '@/kit/pictures/Img';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useAvatarPicker } from '@/media/uploads/useAvatarPicker';

/**
 * Takes the key of the stored cover, or null when there is none yet.
 */
export const useCover = (key: string | null) =>
  useAvatarPicker(key, { aspect: [16, 9], purpose: 'cover', name: 'cover.jpg' });

/** The picture at the top of a challenge. */
export function CoverRow({ cover }: { cover: ReturnType<typeof useCover> }) {
  const words = useStrings().growth.challenge.creator;
  // A picture just picked is shown from the device; otherwise the address is made from the stored
  // key. Whether there is one also decides if the button removes or picks.
  const uri = cover.localUri ?? publicAssetUrl(cover.key);
  return (
    <FormRow
      optional
      label={words.cover}
      error={cover.error}
      trailing={
        <View style={styles.row}>
          {uri ? <Img uri={uri} h={36} style={styles.thumb} /> : null}
          <Button
            variant="mini"
            title={uri ? words.remove : words.addCover}
            loading={cover.busy}
            onPress={() => (uri ? cover.clear() : void cover.pick())}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  thumb: { width: 64, height: 36, borderRadius: 8 },
});
