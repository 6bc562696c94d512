/*
 * Offers ways out of an in-app browser: a button that opens chromeLink, when there is one, and a
 * button that copies the address. With chromeLink null the card uses the iOS wording and keeps the
 * copy button alone.
 */
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Google does not open in another app's browser: says how to get out of it. */
export function OpenOutsideCard({ address, chromeLink }: { address: string; chromeLink: string | null }) {
  const { c } = useTheme();
  const { google } = useStrings();
  // Takes whatever copyText resolves to, so the label says "copied" only after a result of true,
  // and a later false puts the first label back. No timer resets it.
  const [copied, setCopied] = useState(false);
  return (
    <Card>
      <Text style={[typeStyle('cardTitle'), { color: c.ink }]}>{google.inAppTitle}</Text>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>
        {chromeLink ? google.inAppBody : google.inAppBodyIos}
      </Text>
      <View style={styles.buttons}>
        {chromeLink ? (
          <Button
            small
            full={false}
            title={google.openInChrome}
            kitIcon="link"
            onPress={() => void Linking.openURL(chromeLink)}
          />
        ) : null}
        <Button
          small
          full={false}
          variant="secondary"
          title={copied ? google.linkCopied : google.copyLink}
          onPress={() => void copyText(address).then(setCopied)}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
