/*
 * Picks the view for one attachment of a message by its kind: audio, file, image or video.
 * Pictures and films share one piece of state, whether the viewer is open, and a press on them
 * opens it at the pressed item. Audio and files return early and never reach the viewer.
 */
import { useState } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';

import { AssetAudio } from './AssetAudio';
import { AssetFile } from './AssetFile';
import { AssetImage } from './AssetImage';
import { AssetVideo } from './AssetVideo';
import type { MediaItem } from './MediaViewer';

/**
 * Fetched when first drawn. The import above is of a type alone and loads nothing, so it must stay
 * one.
 */
const MediaViewer = lazyPart(async () => (await import('./MediaViewer')).MediaViewer);

export interface ShownAttachment {
  /** "image", "video", "audio"; anything else is a file. */
  kind: string;
  assetId: string;
  name?: string | null;
  width?: number | null;
  height?: number | null;
  durationSeconds?: number | null;
}

interface ChatAttachmentProps {
  a: ShownAttachment;
  mine: boolean;
  /** All attachments of its message: the viewer pages through them. */
  siblings?: readonly ShownAttachment[];
}

/** A tall film leaves room for the words around it. */
const FILM = { maxWidth: 280, maxHeight: 320 };

const isSeen = ({ kind }: ShownAttachment) => kind === 'image' || kind === 'video';

export function ChatAttachment({ a, mine, siblings = [a] }: ChatAttachmentProps) {
  // Stands before the early returns, as hooks must run in the same order on each render.
  const [isOpen, setOpen] = useState(false);
  const { assetId, name, width, height, durationSeconds } = a;
  if (a.kind === 'audio')
    return <AssetAudio assetId={assetId} durationSeconds={durationSeconds} onAccent={mine} />;
  // An empty name counts as none, and the kind is shown for it.
  if (!isSeen(a)) return <AssetFile assetId={assetId} name={name || a.kind} />;
  // The filter is what makes the cast hold. The start is counted in this list, not in siblings: of
  // an audio, a picture and a film, the film is page 1.
  const items = siblings.filter(isSeen) as MediaItem[];
  const open = () => setOpen(true);
  return (
    <>
      {a.kind === 'image' ? (
        <AssetImage assetId={assetId} width={width} height={height} onOpen={open} />
      ) : (
        <AssetVideo
          assetId={assetId}
          width={width}
          height={height}
          durationSeconds={durationSeconds}
          fit={FILM}
          onOpen={open}
        />
      )}
      {isOpen ? (
        <MediaViewer
          items={items.length ? items : [a as MediaItem]}
          start={Math.max(
            0,
            items.findIndex((item) => item.assetId === assetId),
          )}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
