/*
 * Shows a video in its place and, once opened, the viewer over it until that closes.
 */
import { type ComponentProps, useState } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';
import { AssetVideo } from '@/media/show/lateFiles';

/**
 * Imported inside a function, so the viewer's code is not pulled in with this module.
 */
const MediaViewer = lazyPart(async () => (await import('@/media/show/MediaViewer')).MediaViewer);

/** A video that plays over the whole window. */
export function ChatVideo(props: ComponentProps<typeof AssetVideo>) {
  const [open, setOpen] = useState(false);
  // onOpen comes after the spread, so it replaces one from the caller.
  return (
    <>
      <AssetVideo {...props} onOpen={() => setOpen(true)} />
      {open ? (
        <MediaViewer
          items={[{ kind: 'video', assetId: props.assetId }]}
          start={0}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
