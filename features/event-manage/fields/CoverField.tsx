import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { pickCoverPhoto } from '@/media/uploads/pickCoverPhoto';
import { startUpload } from '@/media/uploads/startUpload';

interface CoverFieldProps {
  value: string | null;
  onChange: (assetId: string | null) => void;
  onBusy: (busy: boolean) => void;
}

export function CoverField({ value, onChange, onBusy }: CoverFieldProps) {
  const { c } = useTheme();
  const { events } = useStrings();
  const explain = useErrorText();
  const words = events.tiers;
  const [local, setLocal] = useState<string | null>(null);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const uri = local ?? publicAssetUrl(value);

  async function pick() {
    const photo = await pickCoverPhoto();
    if (!photo) return;
    setBusy(true);
    onBusy(true);
    setError(null);
    await startUpload(photo, 'cover').done.then(
      (assetId) => {
        onChange(assetId);
        setLocal(photo.uri);
      },
      (failure: Error) => setError(explain(failure)),
    );
    setBusy(false);
    onBusy(false);
  }

  const remove = () => {
    setLocal(null);
    onChange(null);
  };
  const pickButton = (title: string) => (
    <Button variant="mini" kitIcon="camera" title={title} loading={busy} onPress={pick} />
  );
  return (
    <FormCard>
      <FormRow
        label={words.cover}
        value={uri ? words.coverAdded : words.coverNone}
        hint={words.coverHint}
        trailing={uri ? <View /> : pickButton(busy ? words.uploadingShort : words.addPhoto)}
      />
      {uri ? (
        <View style={styles.photo}>
          <Press
            role="button"
            aria-label={words.changeCover}
            disabled={busy}
            onPress={pick}
            style={[styles.frame, { backgroundColor: c.inset }]}
          >
            <Img uri={uri} h={200} style={StyleSheet.absoluteFill} />
          </Press>
          <View style={styles.buttons}>
            {pickButton(words.changeCover)}
            <Button variant="mini" miniTone="d" title={words.removeCover} disabled={busy} onPress={remove} />
          </View>
        </View>
      ) : null}
      {error ? <Note tone="red" text={error} /> : null}
    </FormCard>
  );
}

const styles = StyleSheet.create({
  photo: { gap: 12 },
  frame: { aspectRatio: 16 / 9, maxWidth: (200 * 16) / 9, borderRadius: radius.md, overflow: 'hidden' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
