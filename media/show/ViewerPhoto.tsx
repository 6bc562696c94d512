import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ZoomView } from '@/device/pictures/ZoomView';
import { Img } from '@/kit/pictures/Img';

import { useReadyAsset } from '../assets/useReadyAsset';

interface ViewerPhotoProps {
  assetId: string;
  width: number;
  height: number;
  onZoom: (isEnlarged: boolean) => void;
}

export function ViewerPhoto({ assetId, width, height, onZoom }: ViewerPhotoProps) {
  const { url } = useReadyAsset(assetId);
  if (!url)
    return (
      <View style={styles.wait}>
        <ActivityIndicator color="#FFFFFF" />
      </View>
    );
  return (
    <ZoomView width={width} height={height} onZoom={onZoom}>
      <Img uri={url} w={width} contentFit="contain" style={[{ width, height }, styles.clear]} />
    </ZoomView>
  );
}

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  clear: { backgroundColor: 'transparent' },
});
