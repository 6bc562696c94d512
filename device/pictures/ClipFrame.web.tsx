import type { ClipFrameProps } from './ClipFrame';

/** A browser keeps a frame's way out to itself; `sandbox` keeps the frame from leading our page away. */
export const ClipFrame = ({ src, title }: ClipFrameProps) => (
  <iframe
    src={src}
    title={title}
    allow="autoplay; encrypted-media; picture-in-picture"
    // oxlint-disable-next-line react/iframe-missing-sandbox -- another host's page: its own origin is not ours
    sandbox="allow-scripts allow-same-origin allow-presentation"
    referrerPolicy="strict-origin-when-cross-origin"
    style={{ width: '100%', height: '100%', border: 0, background: '#0B0E15' }}
  />
);
