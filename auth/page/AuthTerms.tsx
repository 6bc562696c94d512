import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { WEB_URL } from '@/core/api/webUrl';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { legalUrl } from '@/shell/consent/consentDocuments';

import { useAuthColours } from './authColours';
import { legalSize } from './legalSize';

/** What going on means in law, on one line. */
export function AuthTerms() {
  const { termsBefore, termsTerms, termsAnd, termsPrivacy, termsAfter } = useStrings().final1121Auth;
  const { legal } = useAuthColours();
  const locale = useLocale();
  const { width } = useWindowDimensions();
  const sentence = termsBefore + termsTerms + termsAnd + termsPrivacy + termsAfter;
  const fontSize = legalSize([...sentence].length, width);
  const document = (name: 'terms' | 'privacy', words: string) => (
    <Text
      role="link"
      style={{ fontFamily: font.rn.semibold, textDecorationLine: 'underline' }}
      onPress={() => void openInBrowser(legalUrl(`${WEB_URL}/legal/${name}`, locale))}
    >
      {words}
    </Text>
  );
  return (
    <View style={styles.frame}>
      <Text numberOfLines={1} allowFontScaling={false} style={[styles.line, { color: legal, fontSize }]}>
        {termsBefore}
        {document('terms', termsTerms)}
        {termsAnd}
        {document('privacy', termsPrivacy)}
        {termsAfter}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Wider than its page's column, so that narrow windows show its end, too.
  frame: { marginHorizontal: -12 },
  line: { lineHeight: 24, textAlign: 'center' },
});
