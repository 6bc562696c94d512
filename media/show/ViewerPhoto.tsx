/*
 * Shows one photo of the viewer: a spinner until the asset has an address, then a page that can be
 * zoomed. Size and onZoom go to ZoomPage untouched, which reports there whether it is enlarged.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useReadyAsset } from '../assets/useReadyAsset';
import { ZoomPage } from '../viewer/ZoomPage';

interface ViewerPhotoProps {
  assetId: string;
  width: number;
  height: number;
  onZoom: (isEnlarged: boolean) => void;
}

export function ViewerPhoto({ assetId, ...page }: ViewerPhotoProps) {
  const { url } = useReadyAsset(assetId);
  if (!url)
    return (
      <View style={styles.wait}>
        <ActivityIndicator color="#FFFFFF" />
      </View>
    );
  return <ZoomPage uri={url} {...page} />;
}

const styles = StyleSheet.create({
  wait: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
