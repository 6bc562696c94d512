import { CameraView } from 'expo-camera';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { keepAwake } from '../sound/keepAwake';

export interface QrCameraProps {
  /** The text of a QR code in sight; again and again while it stays there. */
  onCode: (text: string) => void;
}

/** The picture of the camera, over the whole of its parent. */
export function QrCamera({ onCode }: QrCameraProps) {
  // Who scans one ticket after the other touches nothing.
  useEffect(() => keepAwake(), []);
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={({ data }) => onCode(data)}
    />
  );
}
