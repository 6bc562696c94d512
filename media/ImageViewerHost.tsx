import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { useOpenImages } from './viewer/openImage';

const loadViewer = () => import('./viewer/ImageViewer');

/** Shows pictures over everything else, for whoever opens them. */
export function ImageViewerHost() {
  const open = useOpenImages((viewer) => viewer.open);
  const part = useLoadedPart(open !== null, loadViewer);
  return part && open ? <part.ImageViewer {...open} /> : null;
}
