/*
 * Lets someone at a computer take the selfie with their phone. PhoneCode makes a random code on
 * request, and WaitForPhone shows it as a QR link and asks the platform every three seconds
 * whether a picture has arrived under it. When one has, its asset id goes into the shared draft,
 * where SelfieStep picks it up and stops showing this card, which also ends the asking.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { WEB_URL } from '@/core/api/webUrl';
import { typedKey } from '@/core/cache/typedKey';
import { useStrings } from '@/core/locale/useStrings';
import { randomBytes } from '@/device/random';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { QrCode } from '@/media/QrCode';

import { ManageSafe12Card2 as FinishOnPhone } from '../designs/ManageSafe12';
import { useVerificationDraft } from '../useVerificationDraft';

/**
 * 32 characters, without l, 0, 1 and 9. 256 divides evenly by 32, so the remainder of a random
 * byte favours no character; an alphabet of another length could.
 */
const LETTERS = 'abcdefghijkmnopqrstuvwxyz2345678';
const newCode = () => Array.from(randomBytes(20), (byte) => LETTERS[byte % LETTERS.length]).join('');

/**
 * The code is part of the key, so a new code does not start with the cached answer of an old one.
 */
const handoffQuery = (code: string) => ({
  queryKey: typedKey('me', 'verification', 'handoff', code),
  queryFn: () => answerOf(api.GET('/v1/me/verification/handoff/{code}', { params: { path: { code } } })),
  refetchInterval: 3000,
});

/** On a computer: takes the selfie with the phone instead. */
export function PhoneCode() {
  const [code, setCode] = useState<string | null>(null);
  // Each press makes a new code. Hiding the card drops the old one, and a picture sent under it
  // later is no longer picked up here.
  const show = () => setCode(newCode());
  if (!code) return <FinishOnPhone onRowRow1={show} onActionRow1={show} />;
  return <WaitForPhone code={code} onClose={() => setCode(null)} />;
}

function WaitForPhone({ code, onClose }: { code: string; onClose: () => void }) {
  const { c } = useTheme();
  const words = useStrings().verification.selfie;
  const patch = useVerificationDraft((store) => store.patch);
  const assetId = useQuery(handoffQuery(code)).data?.assetId;
  // The picture has no local file on this device, so the uri stays empty and SelfieStep loads it
  // by asset id. Until the phone is done there is no id, and the draft is left alone.
  useEffect(() => {
    if (assetId) patch({ selfie: { uri: '', assetId } });
  }, [assetId, patch]);
  return (
    <Card style={styles.card}>
      <View style={styles.code}>
        <QrCode value={`${WEB_URL}/verification/selfie?handoff=${code}`} size={192} />
      </View>
      <Text role="heading" style={[typeStyle('section'), styles.centre, { color: c.ink }]}>
        {words.scan}
      </Text>
      <Text style={[typeStyle('meta'), styles.centre, { color: c.meta }]}>{words.scanBody}</Text>
      <Button variant="quiet" small title={words.hideCode} onPress={onClose} />
    </Card>
  );
}

/**
 * The ground behind the QR code is a fixed white and not a theme colour, since scanners rely on a
 * light margin around it.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, paddingVertical: 20 },
  code: { padding: 8, borderRadius: 16, backgroundColor: '#FFFFFF', marginBottom: 6 },
  centre: { textAlign: 'center', maxWidth: 340 },
});
