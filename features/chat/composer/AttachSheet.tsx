import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';

import { type KindTile, KindTiles } from '../attach/KindTiles';
import type { ComposerExtra } from './composerExtras';

interface AttachSheetProps {
  open: boolean;
  onClose: () => void;
  /** The composer's own; what is missing is not offered. */
  tiles: readonly KindTile[];
  extras: readonly ComposerExtra[];
  /** With options, for those who may set them, the sheet is tall. */
  more: ReactNode;
}

/** What can be added to a message. A choice first closes the sheet. */
export function AttachSheet({ open, onClose, tiles, extras, more }: AttachSheetProps) {
  const { attach } = useStrings().feed;
  const all = [...extras.filter(({ early }) => early), ...tiles, ...extras.filter(({ early }) => !early)];
  const closing = all.map(({ onPress, ...tile }) => ({
    ...tile,
    onPress: () => {
      onClose();
      onPress();
    },
  }));
  return (
    <Sheet open={open} onClose={onClose} title={attach} tall={Boolean(more)}>
      <View style={{ gap: 16 }}>
        <KindTiles tiles={closing} />
        {more}
      </View>
    </Sheet>
  );
}
