import { type ComponentProps, lazy, Suspense, useState } from 'react';

import { AssetVideo } from '@/media/show/AssetVideo';

const MediaViewer = lazy(async () => ({ default: (await import('@/media/show/MediaViewer')).MediaViewer }));

/** A video that plays over the whole window. */
export function ChatVideo(props: ComponentProps<typeof AssetVideo>) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <AssetVideo {...props} onOpen={() => setOpen(true)} />
      {open ? (
        <Suspense fallback={null}>
          <MediaViewer
            items={[{ kind: 'video', assetId: props.assetId }]}
            start={0}
            onClose={() => setOpen(false)}
          />
        </Suspense>
      ) : null}
    </>
  );
}
