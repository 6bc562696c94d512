import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';

import { ZoomPage } from '../viewer/ZoomPage';

const MOST = 440;

interface PhotoSheetProps {
  /** Nothing while it is closed. */
  path: string | null | undefined;
  title: string;
  subtitle?: string;
  onClose: () => void;
}

/** All of a private photo, to be enlarged. Unlike the app's viewer it offers no way to save or pass it on. */
export function PhotoSheet({ path, title, subtitle, onClose }: PhotoSheetProps) {
  const { closePhoto } = useStrings().programs;
  const [width, setWidth] = useState(0);
  // Whole also on a small phone: a finger on it does not move the sheet.
  const height = Math.min(MOST, useWindowDimensions().height / 2);
  return (
    <Sheet
      open={!!path}
      onClose={onClose}
      title={title}
      subtitle={subtitle}
      closeButton={false}
      footer={<Button variant="secondary" title={closePhoto} onPress={onClose} />}
    >
      <View
        style={[styles.frame, { height }]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {path && width ? <ZoomPage key={path} uri={path} width={width} height={height} /> : null}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 18, borderCurve: 'continuous', overflow: 'hidden' },
});
