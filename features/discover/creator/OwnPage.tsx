/*
 * Gives owners two aids on their own creator page: a bar for the preview, with buttons to edit and
 * to close, and a note that leads to the editor. The bar leaves both actions to its caller. The
 * note decides for itself whether to appear, by comparing the page's handle with that of the
 * signed-in person's profile.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { profileQuery } from '@/core/queries/me';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { useStatusInset } from '@/kit/layout/statusInset';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { EDITOR } from '@/shell/menu/linkPage';

export interface PreviewActions {
  onEdit: () => void;
  onClose: () => void;
}

/** The bar over one's own page while it is shown as others see it. */
export function PagePreviewTop({ onEdit, onClose }: PreviewActions) {
  const { c } = useTheme();
  // The inset is added to the bar's own 8 of padding, so its colour reaches the top edge while the
  // text stays below the status area: an inset of 47 gives 55.
  const inset = useStatusInset();
  const { creatorProfile: texts } = useStrings();
  return (
    <View style={[styles.bar, { paddingTop: inset + 8, backgroundColor: c.primarySolid }]}>
      <Text numberOfLines={1} style={[typeStyle('mini'), styles.label]}>
        {texts.previewBar}
      </Text>
      <Button variant="mini" miniTone="w" title={texts.previewEdit} onPress={onEdit} />
      <Button variant="mini" miniTone="w" title={texts.previewClose} onPress={onClose} />
    </View>
  );
}

/** Tells the owner whose page this is, and leads to its editor. */
export function OwnPageNote({ handle }: { handle: string }) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  const mine = useQuery(profileQuery()).data?.handle;
  // Until the profile has loaded, or if it fails to load, mine is undefined and matches no handle,
  // so the note stays hidden instead of flashing up on somebody else's page.
  if (mine !== handle) return null;
  return (
    <Note
      kitIcon="eye"
      text={texts.ownView}
      action={
        <Button variant="mini" miniTone="w" title={texts.ownEdit} onPress={() => router.push(EDITOR)} />
      }
    />
  );
}

/**
 * The label takes the free width, which keeps the two buttons together at the end of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  label: { flex: 1, color: '#FFFFFF' },
});
