import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { FilmPictureProps } from './FilmPicture';
import { inTurn } from '../inTurn';
import { whenKnown } from '../whenKnown';

const LONG_SIDE = 640;
const MOST_KEPT = 60;

const next = inTurn();
const kept = new Map<string, string>();

async function firstPicture(url: string): Promise<string | null> {
  const film = document.createElement('video');
  // Without this the browser draws the film, but gives no picture of it away.
  film.crossOrigin = 'anonymous';
  film.muted = true;
  film.preload = 'auto';
  try {
    if (!(await whenKnown(film, url, 'loadeddata'))) return null;
    const { videoWidth: width, videoHeight: height } = film;
    const scale = Math.min(1, LONG_SIDE / Math.max(width, height));
    const canvas = Object.assign(document.createElement('canvas'), {
      width: Math.round(width * scale),
      height: Math.round(height * scale),
    });
    canvas.getContext('2d')!.drawImage(film, 0, 0, canvas.width, canvas.height);
    return canvas.toDataURL('image/jpeg', 0.7);
  } catch {
    return null;
  } finally {
    // Ends the download.
    film.removeAttribute('src');
    film.load();
  }
}

async function pictureOf(url: string) {
  const picture = kept.get(url) ?? (await firstPicture(url));
  if (picture) kept.set(url, picture);
  const [oldest] = kept.keys();
  if (kept.size > MOST_KEPT) kept.delete(oldest!);
  return picture;
}

/** The first picture of a film. Films are opened one after another, and closed at once. */
export function FilmPicture({ url, style }: FilmPictureProps) {
  const [picture, setPicture] = useState(() => kept.get(url) ?? null);
  useEffect(() => {
    let isShown = true;
    // Frames that were scrolled past need none any more.
    void next(async () => (isShown ? pictureOf(url) : null)).then((found) => isShown && setPicture(found));
    return () => {
      isShown = false;
    };
  }, [url]);
  if (!picture) return null;
  return (
    <View style={style as object}>
      <img alt="" src={picture} style={{ width: '100%', height: '100%', objectFit: 'contain' }} />
    </View>
  );
}
