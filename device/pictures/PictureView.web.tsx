/*
 * Draws a picture with plain img elements, over a placeholder that stays until the picture has
 * loaded. Public pictures use their own address; those with headers are fetched through
 * privatePicture, since an img element cannot send headers. useAddress hides that difference, and
 * prefetchPicture follows the same split.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thumbHashToDataURL } from 'thumbhash';

import type { PicturePlaceholder, PictureSource, PictureViewProps } from './PictureView';
import { knownPicture, privatePicture } from './privatePictures';

/**
 * A blurhash gives null, so nothing is drawn in its place.
 */
function placeholderAddress(placeholder: PicturePlaceholder | null | undefined) {
  if (!placeholder || 'blurhash' in placeholder) return null;
  if ('uri' in placeholder) return placeholder.uri;
  try {
    // The hash is base64 text: atob gives one character per byte, and the codes make up the array.
    return thumbHashToDataURL(Uint8Array.from(atob(placeholder.thumbhash), (byte) => byte.charCodeAt(0)));
  } catch {
    return null;
  }
}

/** Where the browser finds the picture; nothing while a private one is on its way. */
function useAddress(source: PictureSource | null, onError: (() => void) | undefined) {
  const [loaded, setLoaded] = useState<{ uri: string; address: string } | null>(null);
  const uri = source?.uri;
  // The effect depends on this string, not on the headers object, so a new object with equal
  // contents loads nothing again.
  const authorization = source?.headers?.authorization;
  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (!uri || !authorization) return undefined;
    // Keeps a late answer from setting state or reporting an error for a picture no longer wanted.
    let isShown = true;
    privatePicture({ uri, headers: { authorization } }).then(
      (address) => isShown && setLoaded({ uri, address }),
      () => isShown && fail(),
    );
    return () => {
      isShown = false;
    };
  }, [uri, authorization]);
  if (!source?.headers) return uri ?? null;
  // A picture already known is there in the first render. The uri is compared because state may
  // still hold the previous picture's address.
  return knownPicture(source) ?? (loaded?.uri === uri ? loaded?.address : null) ?? null;
}

export function PictureView(props: PictureViewProps) {
  const {
    source,
    placeholder,
    contentFit = 'cover',
    blurRadius,
    accessibilityLabel,
    onDisplay,
    onError,
  } = props;
  const address = useAddress(source, onError);
  const [shown, setShown] = useState<string | null>(null);
  // Comparing addresses brings the placeholder back as soon as the source changes, without
  // resetting state. With no address both may be null, hence the second test.
  const waiting = shown === address && address ? null : placeholderAddress(placeholder);
  const fill = { ...fillParent, filter: blurRadius ? `blur(${blurRadius}px)` : undefined };
  return (
    <View style={[styles.frame, props.style as object]}>
      {waiting ? <img alt="" src={waiting} style={{ ...fill, objectFit: 'cover' }} /> : null}
      {address ? (
        <img
          key={address}
          alt={accessibilityLabel ?? ''}
          src={address}
          draggable={false}
          style={{ ...fill, objectFit: contentFit }}
          onLoad={() => {
            setShown(address);
            onDisplay?.();
          }}
          onError={onError}
        />
      ) : null}
    </View>
  );
}

/** Loads a picture before it is shown. Says whether it is there now. */
export async function prefetchPicture(source: PictureSource): Promise<boolean> {
  try {
    const image = new Image();
    image.src = source.headers ? await privatePicture(source) : source.uri;
    // Waits until the picture can be drawn, and rejects for a broken one, which then gives false.
    await image.decode();
    return true;
  } catch {
    return false;
  }
}

const fillParent = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;
const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
