import { useState } from 'react';

import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { DialogA04, dialogA04Demo } from '../../posts/dialogs/DialogA04';
import { DialogA15, dialogA15Demo } from '../../posts/dialogs/DialogA15';

function Samples() {
  const [open, setOpen] = useState<'delete' | 'hide' | null>(null);
  const close = () => setOpen(null);
  return (
    <>
      <Sample label="Deleting a post">
        <DialogA04
          {...dialogA04Demo}
          authorPhoto={publicAssetUrl(dialogA04Demo.authorPhoto) ?? undefined}
          dialogOpen={open === 'delete'}
          onBack={close}
          onCloseDialog={close}
          onDeletePost={close}
          onKeepIt={close}
        />
        <Button title="Delete" onPress={() => setOpen('delete')} />
      </Sample>
      <Sample label="Hiding a member's posts">
        <DialogA15
          {...dialogA15Demo}
          dialogOpen={open === 'hide'}
          onBack={close}
          onHeaderMore={() => setOpen('hide')}
          onCloseDialog={close}
          onHideHisPosts={close}
          onCancel={close}
        />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'PostDialogs', Samples };
