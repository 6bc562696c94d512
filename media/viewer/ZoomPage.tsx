import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ZoomView, type ZoomViewProps } from '@/device/pictures/ZoomView';
import { Img } from '@/kit/pictures/Img';

interface ZoomPageProps extends Omit<ZoomViewProps, 'children'> {
  uri: string;
}

/** One picture, as large as the window. Notes are photographed to be read: enlarged, it shows all that it holds. */
export function ZoomPage({ uri, onZoom, ...page }: ZoomPageProps) {
  const { width, height } = page;
  const [wasEnlarged, setEnlarged] = useState(false);
  const tell = (isEnlarged: boolean) => {
    if (isEnlarged) setEnlarged(true);
    onZoom?.(isEnlarged);
  };
  return (
    <ZoomView {...page} onZoom={tell}>
      <View style={{ width, height }}>
        <Img uri={uri} w={width} contentFit="contain" style={[styles.clear, { width, height }]} />
        {wasEnlarged ? (
          // A phone takes no more out of a picture than its frame has room for: this one is twice the page, drawn at half.
          <Img
            uri={uri}
            finer
            w={2 * width}
            contentFit="contain"
            placeholder={null}
            style={[
              styles.clear,
              styles.halved,
              { left: -width / 2, top: -height / 2, width: 2 * width, height: 2 * height },
            ]}
          />
        ) : null}
      </View>
    </ZoomView>
  );
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  halved: { position: 'absolute', transform: [{ scale: 0.5 }] },
});
