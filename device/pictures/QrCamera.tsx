import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface QrCameraProps {
  /** The text of a QR code in sight; again and again while it stays there. */
  onCode: (text: string) => void;
}

/** The picture of the camera, over the whole of its parent. */
export const QrCamera = ({ onCode }: QrCameraProps) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onCode(data)}
  />
);
