/*
 * Shows a group's mute sheet behind a button. Closing the sheet and picking a choice run the same
 * handler, which only clears the open flag, so the choice itself is dropped.
 */
import { useState } from 'react';

import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';

import { GroupMuteSheet } from '../../chat/groups/GroupMuteSheet';

function Samples() {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button title="Mute a group" onPress={() => setOpen(true)} />
      <GroupMuteSheet open={isOpen} onClose={close} onPick={close} />
    </>
  );
}

export const section: GallerySection = { title: 'ChatSheets', Samples };
