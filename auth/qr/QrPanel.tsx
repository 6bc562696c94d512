import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ScreenTitle } from '@/kit/top/ScreenTitle';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { signInCode } from './signInCode';
import { useQrSignIn } from './useQrSignIn';

const QrCode = lazyPart(async () => (await import('@/media/QrCode')).QrCode);

const SIZE = 232;

/** Beside the sign-in form of wide windows: a code to scan with a phone that is signed in. */
export function QrPanel() {
  const { signIn } = useStrings();
  const explain = useErrorText();
  const { id, expired, error, again } = useQrSignIn();
  const problem = expired ? signIn.qrExpired : error && explain(error);
  return (
    <View style={styles.panel}>
      <View style={styles.tile}>
        {id ? <QrCode value={signInCode(id)} size={SIZE} /> : null}
        {problem ? (
          <View style={styles.over}>
            <Text style={styles.problem}>{problem}</Text>
            <Button small full={false} kitIcon="refresh" title={signIn.qrAgain} onPress={again} />
          </View>
        ) : null}
      </View>
      <View style={styles.words}>
        <ScreenTitle text={signIn.qrTitle} oneLine={false} size={38} style={styles.title} />
        <Text style={styles.purpose}>{signIn.qrPurpose}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 40, width: '100%', maxWidth: 420, alignSelf: 'center' },
  tile: {
    alignSelf: 'flex-start',
    width: SIZE + 32,
    height: SIZE + 32,
    padding: 16,
    borderRadius: 32,
    borderCurve: 'continuous',
    backgroundColor: '#FFFFFF',
  },
  over: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 12 },
  problem: {
    color: '#0D111C',
    fontFamily: font.rn.semibold,
    fontSize: 16,
    lineHeight: 22,
    letterSpacing: 0,
    textAlign: 'center',
  },
  words: { gap: 12 },
  title: { lineHeight: 46 },
  purpose: {
    color: 'rgba(255,255,255,0.82)',
    fontFamily: font.rn.regular,
    fontSize: 18,
    lineHeight: 27,
    letterSpacing: 0,
  },
});
