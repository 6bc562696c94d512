import { Image, type ImageStyle } from 'expo-image';
import { createVideoPlayer, type VideoThumbnail } from 'expo-video';
import { useEffect, useState } from 'react';
import type { StyleProp } from 'react-native';

import { inTurn } from '../inTurn';
import { playerReady } from '../sound/playerReady';

export interface FilmPictureProps {
  url: string;
  style?: StyleProp<ImageStyle>;
}

const next = inTurn();

async function firstPicture(url: string): Promise<VideoThumbnail | null> {
  const player = createVideoPlayer(url);
  try {
    if (!(await playerReady(player))) return null;
    const [picture] = await player.generateThumbnailsAsync(0, { maxWidth: 640, maxHeight: 640 });
    return picture ?? null;
  } catch {
    return null;
  } finally {
    player.release();
  }
}

/** The first picture of a film. Films are opened one after another, and closed at once. */
export function FilmPicture({ url, style }: FilmPictureProps) {
  const [picture, setPicture] = useState<VideoThumbnail | null>(null);
  useEffect(() => {
    let isShown = true;
    // Frames that were scrolled past need none any more.
    void next(async () => (isShown ? firstPicture(url) : null)).then((found) => isShown && setPicture(found));
    return () => {
      isShown = false;
    };
  }, [url]);
  return picture ? <Image source={picture} contentFit="contain" style={style} /> : null;
}
