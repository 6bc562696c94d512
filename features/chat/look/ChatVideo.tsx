/*
 * Shows a video in its place and, when that is opened, mounts a viewer with this one video.
 * Closing unmounts the viewer, so each opening starts with a fresh one.
 */
import { type ComponentProps, useState } from 'react';

import { AssetVideo } from '@/media/show/AssetVideo';
import { MediaViewer } from '@/media/show/MediaViewer';

/** A video that plays over the whole window. */
export function ChatVideo(props: ComponentProps<typeof AssetVideo>) {
  const [open, setOpen] = useState(false);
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
