/*
 * Plays a film of the viewer while its page is the active one, and pauses it when the page is left
 * or removed. Starting goes through claimPlayback, which gets the way to pause this film.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { type VideoHandle, VideoSurface } from '@/device/sound/VideoSurface';

import { claimPlayback, releasePlayback } from '../assets/playback';
import { useReadyAsset } from '../assets/useReadyAsset';

interface PageProps {
  /** The page in sight. */
  active: boolean;
  width: number;
  height: number;
}

/** Plays while its page is in sight. */
export function ViewerVideo({ assetId, ...page }: PageProps & { assetId: string }) {
  const { url } = useReadyAsset(assetId);
  // A component of its own, so that its effect first runs with the player mounted. Run beside the
  // spinner, it would find an empty ref, and a later address would not start it again.
  if (url) return <ViewerVideoReady url={url} id={assetId} {...page} />;
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <ActivityIndicator color="#FFFFFF" />
    </View>
  );
}

export function ViewerVideoReady({
  url,
  id,
  active,
  width,
  height,
}: PageProps & { url: string; id: string }) {
  const video = useRef<VideoHandle>(null);
  useEffect(() => {
    if (!active) return undefined;
    const claim = `viewer:${id}`;
    // Kept for the cleanup, because React has already emptied the ref when the component is
    // removed.
    const player = video.current;
    claimPlayback(claim, () => player?.pause());
    player?.play();
    return () => {
      player?.pause();
      releasePlayback(claim);
    };
  }, [active, id]);
  return <VideoSurface ref={video} url={url} controls style={{ width, height }} />;
}
