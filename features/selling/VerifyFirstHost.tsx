import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { ImageViewerHost } from '@/media/ImageViewerHost';

import { useVerifyAsk } from './verifyAsk';

const loadSheet = () => import('./VerifyFirstSheet');

/** Asks creators to prove who they are before they sell; pictures, such as those of their papers, open beside it. */
export function VerifyFirstHost() {
  const wanted = useVerifyAsk(({ open }) => open);
  const part = useLoadedPart(wanted, loadSheet);
  return (
    <>
      {part ? <part.VerifyFirstSheet /> : null}
      <ImageViewerHost />
    </>
  );
}
