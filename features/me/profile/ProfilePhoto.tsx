/*
 * Shows a person's photo, and a member's cover, with the buttons that change them. Both cards draw
 * the same disc and take their pickers from the caller, so the upload state lives outside and a
 * card only reflects it. A picture, its overlay and its error all come from the picker.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { UploadingOverlay } from '@/kit/dialogs/UploadingOverlay';
import { KitIcon } from '@/kit/icons/KitIcon';
import { initialsOf } from '@/kit/people/initialsOf';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { useAvatarPicker } from '@/media/uploads/useAvatarPicker';

/**
 * Taken from the hook's return type, so it follows when the hook changes.
 */
export type Picker = ReturnType<typeof useAvatarPicker>;

interface PhotoProps {
  /**
   * Seen only as initials, when there is no picture to show.
   */
  name: string;
  photo: Picker;
}

/**
 * The file on the device wins over the stored key, so a picture just picked is seen without
 * waiting for its public address.
 */
const uriOf = ({ localUri, key }: Picker) => localUri ?? publicAssetUrl(key);

/** A press picks a new one, unless one is on its way. */
const pickOf = ({ busy, pick }: Picker) => (busy ? undefined : () => void pick());

/**
 * The round photo, itself a button for picking another. While an upload runs the press has no
 * handler and the overlay covers the picture.
 */
function Disc({ name, photo, size, badge = false }: PhotoProps & { size: number; badge?: boolean }) {
  const { c } = useTheme();
  const { profile } = useStrings();
  // Without an address the disc falls back to initials, or to a question mark when the name is
  // blank or only spaces.
  const uri = uriOf(photo);
  // Half the size as radius makes a circle. The letters scale with it: a size of 88 gives a radius
  // of 44, a font of about 30 and a line height of about 37.
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <Press role="button" aria-label={profile.picture} onPress={pickOf(photo)} style={round}>
      {uri ? (
        <Img uri={uri} w={size} h={size} style={round} />
      ) : (
        <View style={[round, styles.centre, { backgroundColor: c.primarySolid }]}>
          <Text style={[styles.letters, { fontSize: size * 0.34, lineHeight: size * 0.42 }]}>
            {name.trim() ? initialsOf(name) : '?'}
          </Text>
        </View>
      )}
      {photo.busy ? <UploadingOverlay radius={size / 2} /> : null}
      {badge ? (
        <View style={[styles.badge, { backgroundColor: c.primarySolid, borderColor: c.sheet }]}>
          <KitIcon name="camera" size={14} color="#FFFFFF" />
        </View>
      ) : null}
    </Press>
  );
}

/** The photo in one row, where the page has little room for it. */
export function CompactPhotoCard({ name, photo }: PhotoProps) {
  const { c } = useTheme();
  const { convMe, profile, shell } = useStrings();
  // One line of text serves three states: an error comes first and in the danger colour, then the
  // upload, then the usual hint.
  return (
    <Card style={styles.row}>
      <Disc name={name} photo={photo} size={72} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {shell.wideSettings.profilePhoto}
        </Text>
        <Text style={[typeStyle('meta'), { color: photo.error ? c.danger : c.meta }]}>
          {photo.error ?? (photo.busy ? profile.pictureBusy : convMe.state06.mShownNextTo)}
        </Text>
      </View>
      <Button variant="mini" title={shell.profile.change} onPress={pickOf(photo)} />
    </Card>
  );
}

/** A member's cover with its controls. */
function Cover({ cover }: { cover: Picker }) {
  const { c } = useTheme();
  const { profile } = useStrings();
  // Decides the controls as well as the picture. With an address there is a button to remove the
  // cover, hidden during an upload, and the other button offers to change it; without one, it
  // offers to add a cover.
  const uri = uriOf(cover);
  return (
    <View style={[styles.cover, { backgroundColor: c.primarySoft }]}>
      {uri ? <Img uri={uri} w={600} h={130} style={StyleSheet.absoluteFill} /> : null}
      {cover.busy ? <UploadingOverlay /> : null}
      <View style={styles.coverButtons}>
        {uri && !cover.busy ? (
          <Button variant="mini" title={profile.removeCover} onPress={cover.clear} />
        ) : null}
        <Button
          variant="mini"
          kitIcon="camera"
          title={uri ? profile.cover : profile.addCover}
          disabled={cover.busy}
          onPress={pickOf(cover)}
        />
      </View>
    </View>
  );
}

/** The photo of the link page; a member's with the cover above it. */
export function PhotoCard({ name, photo, cover }: PhotoProps & { cover?: Picker }) {
  const { c } = useTheme();
  const { profile, shell } = useStrings();
  // Photo and cover share one line for errors, below both. The photo's comes first, so the cover's
  // is seen only when the photo has none.
  const problem = photo.error ?? cover?.error;
  return (
    <Card kind="bare">
      {cover ? <Cover cover={cover} /> : null}
      <View style={[styles.row, styles.padded]}>
        <Disc badge name={name} photo={photo} size={88} />
        <View style={[styles.words, styles.start]}>
          <Button variant="mini" title={shell.profile.changePhoto} onPress={pickOf(photo)} />
          <Text style={[typeStyle('meta'), { color: c.meta }]}>
            {photo.busy ? profile.pictureBusy : shell.profile.shownOn}
          </Text>
        </View>
      </View>
      {problem ? (
        <Text role="alert" style={[typeStyle('meta'), styles.problem, { color: c.danger }]}>
          {problem}
        </Text>
      ) : null}
    </Card>
  );
}

/**
 * `minWidth: 0` lets the words shrink beside the disc instead of pushing the button out of the
 * row. The badge is a circle of 30 with a radius of 15, set 2 beyond the corner of the disc's box.
 * The cover's height of 130 matches the height its image is asked for.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  padded: { padding: 16 },
  words: { flex: 1, minWidth: 0, gap: 6 },
  start: { alignItems: 'flex-start' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  letters: { fontFamily: font.rn.bold, color: '#FFFFFF' },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cover: { height: 130, justifyContent: 'flex-end' },
  coverButtons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, padding: 10 },
  problem: { paddingHorizontal: 16, paddingBottom: 14 },
});
