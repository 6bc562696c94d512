import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Card } from '@/kit/cards/Card';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

/** Indian numbers as people write them. */
const spaced = (phone: string) => phone.replace(/^(\+91)(\d{5})(\d{5})$/, '$1 $2 $3');

/** Who is signed in here. */
export function AccountCard() {
  const { c } = useTheme();
  const { numberPrivate } = useStrings().shell.me;
  const account = useAuth((auth) => auth.session?.account);
  if (!account) return null;
  const { displayName, phone, email, avatarKey } = account;
  return (
    <Card style={styles.card}>
      <PersonPhoto name={displayName} uri={publicAssetUrl(avatarKey)} size={68} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[typeStyle('title'), { color: c.ink }]}>
          {displayName}
        </Text>
        <Text numberOfLines={1} style={[typeStyle('rowSub'), { color: c.ink2 }]}>
          {phone ? spaced(phone) : email}
        </Text>
        {phone ? (
          <Text numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {numberPrivate}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
