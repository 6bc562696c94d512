import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { type PermissionState, readPermission } from '@/device/permissions';
import { pickPicture } from '@/device/pictures/pickPicture';
import { QrCamera } from '@/device/pictures/QrCamera';
import { qrCodesInPicture } from '@/device/pictures/qrCodesInPicture';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { askPermission } from '@/media/permissions/askPermission';

interface QrScannerProps {
  /** The text of a code that has come in sight of the camera, or that a picked picture holds. */
  onCode: (text: string) => void;
  /** What was wrong with the last code. */
  error?: string | null;
}

/** Held still, a code is read many times each second. It counts again once it has been out of sight. */
const OUT_OF_SIGHT_MS = 1500;

/** Reads QR codes with the camera, or from a picture for those whose camera cannot. */
export function QrScanner({ onCode, error }: QrScannerProps) {
  const { c } = useTheme();
  const { pasteLink, shell } = useStrings();
  const [camera, setCamera] = useState<PermissionState | null>(null);
  const [noCode, setNoCode] = useState(false);
  useEffect(() => void readPermission('camera').then(setCamera), []);

  const last = useRef({ text: '', at: 0 });
  const see = (text: string) => {
    const { text: before, at } = last.current;
    last.current = { text, at: Date.now() };
    if (text !== before || Date.now() - at > OUT_OF_SIGHT_MS) onCode(text);
  };
  const pick = async () => {
    setNoCode(false);
    const picture = await pickPicture();
    if (!picture) return;
    const [text] = await qrCodesInPicture(picture).catch(() => []);
    if (text === undefined) setNoCode(true);
    else onCode(text);
  };
  const problem = noCode ? shell.onboard.noCodeInPhoto : error;
  return (
    <View>
      <View style={styles.box}>
        {camera === 'granted' ? (
          <>
            <QrCamera onCode={see} />
            <View style={styles.frame} />
            <Text style={styles.hold}>{pasteLink.scanHold}</Text>
          </>
        ) : null}
        {camera && camera !== 'granted' ? (
          <View style={styles.ask}>
            <KitIcon name="camera" size={32} color="#FFFFFF" />
            <Text style={styles.askLine}>{pasteLink.cameraAsk}</Text>
            <View>
              <Button
                small
                title={pasteLink.cameraAllow}
                onPress={() => void askPermission('camera').then(setCamera)}
              />
            </View>
          </View>
        ) : null}
      </View>
      {problem ? (
        <View role="alert" aria-live="assertive" style={styles.problem}>
          <KitIcon name="info" size="s" color={c.danger} />
          <Text style={[typeStyle('meta'), styles.words, { color: c.danger }]}>{problem}</Text>
        </View>
      ) : null}
      <View style={styles.photo}>
        <Button variant="secondary" kitIcon="image" title={pasteLink.scanPhoto} onPress={() => void pick()} />
      </View>
    </View>
  );
}

const white = { color: '#FFFFFF', textAlign: 'center', letterSpacing: 0 } as const;

const styles = StyleSheet.create({
  box: {
    height: 360,
    borderRadius: 24,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: '#0B0E16',
  },
  frame: {
    position: 'absolute',
    top: 60,
    bottom: 60,
    left: 70,
    right: 70,
    borderRadius: 24,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    // Darkens all of the picture that lies outside the frame.
    boxShadow: '0 0 0 999px rgba(0,0,0,0.35)',
    pointerEvents: 'none',
  },
  hold: { ...typeStyle('chip'), ...white, position: 'absolute', left: 16, right: 16, bottom: 18 },
  ask: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 32 },
  askLine: { ...white, fontFamily: font.rn.semibold, fontSize: 16, lineHeight: 22 },
  problem: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 12 },
  words: { flex: 1, lineHeight: 20 },
  photo: { marginTop: 14 },
});
