/*
 * Shows the course cover and uploads a newly picked one. The parent owns both the address and the
 * busy flag, which `NewCourseView` also uses to hold back saving until the asset id has arrived.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { FormRow } from '@/kit/fields/FormRow';
import { Img } from '@/kit/pictures/Img';
import { radius } from '@/kit/theme/sizes';
import { pickCoverPhoto } from '@/media/uploads/pickCoverPhoto';
import { startUpload } from '@/media/uploads/startUpload';

interface CoverRowProps {
  uri: string | null;
  busy: boolean;
  onBusy: (busy: boolean) => void;
  onUploaded: (cover: { coverAssetId: string; uri: string }) => void;
}

export function CoverRow({ uri, busy, onBusy, onUploaded }: CoverRowProps) {
  const { courseForm: words, forms } = useStrings();

  const pickCover = async () => {
    const photo = await pickCoverPhoto();
    // Leaving the picker without a photo ends here, before the busy flag is raised.
    if (!photo) return;
    onBusy(true);
    // Both outcomes are handled inside `then`, so a failed upload doesn't throw and
    // `onBusy(false)` still runs. The callback given to the failure report starts `pickCover`
    // over, picker included, rather than resending the same photo.
    await startUpload(photo, 'cover').done.then(
      (coverAssetId) => onUploaded({ coverAssetId, uri: photo.uri }),
      (error: unknown) => reportSaveFailure(error, forms, () => void pickCover()),
    );
    onBusy(false);
  };

  return (
    <FormRow optional label={words.cover}>
      <View style={styles.column}>
        {uri ? <Img uri={uri} h={200} style={styles.cover} /> : null}
        <Button
          variant="secondary"
          kitIcon="image"
          title={uri ? words.changeCover : words.addCover}
          loading={busy}
          onPress={pickCover}
        />
      </View>
    </FormRow>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  cover: { width: '100%', aspectRatio: 16 / 9, borderRadius: radius.md },
});
