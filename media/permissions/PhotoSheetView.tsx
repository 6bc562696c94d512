/*
 * Draws the photo sheet in one of two forms, picked by `status`. With 'limited' it reads the
 * shared photos and offers them as a grid; any other status gets a row that leads to the settings,
 * plus buttons for the ways that the caller supports. The sheet is open as long as the store's
 * `photos` is set, so closing means clearing that entry.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';

import { openAppSettings } from './askPermission';
import { type PhotoSheetOptions, usePermissionStore } from './permissionStore';
import { SharedPhotos } from './SharedPhotos';
import { useSharedPhotos } from './useSharedPhotos';

const close = () => usePermissionStore.setState({ photos: null });
/**
 * Builds a press handler that closes the sheet before it acts, so that a window opened by the
 * action does not meet this one.
 */
const thenDo = (act: () => void) => () => {
  close();
  act();
};

/** For people who share only some photos with the app, or none. */
export function PhotoSheetView({ status, onPhoto, onCamera, onAll }: PhotoSheetOptions) {
  const { perm } = useStrings().states;
  // Hooks must run on every render, so this stands before the branch; the flag keeps other states
  // from reading photos. Until the read is done the sheet has no subtitle and an empty grid.
  const shared = useSharedPhotos(status === 'limited');
  if (status === 'limited') {
    return (
      <Sheet
        open
        onClose={close}
        title={perm.photos.title}
        subtitle={shared && perm.photos.limited(shared.total)}
      >
        <SharedPhotos photos={shared?.photos ?? []} onPhoto={(photo) => thenDo(() => onPhoto(photo))()} />
      </Sheet>
    );
  }
  const settings = (
    <Button title={perm.openSettings} variant="mini" full={false} onPress={thenDo(openAppSettings)} />
  );
  return (
    <Sheet open onClose={close} title={perm.photos.title}>
      <Card kind="list">
        <Row wrap title={perm.photos.offTitle} meta={perm.photos.offMeta} right={settings} />
      </Card>
      <ButtonRow style={{ marginTop: 16 }}>
        {onAll ? <Button title={perm.camera.pickPhoto} variant="secondary" onPress={thenDo(onAll)} /> : null}
        {onCamera ? <Button title={perm.photos.takePhoto} onPress={thenDo(onCamera)} /> : null}
      </ButtonRow>
    </Sheet>
  );
}
