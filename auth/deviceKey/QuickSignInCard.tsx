import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Avatar } from '@/kit/people/Avatar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { maskedPhone } from './maskedPhone';
import type { QuickSignInKey } from './useQuickSignIn';

interface QuickSignInCardProps {
  card: QuickSignInKey;
  loading: boolean;
  onPress: () => void;
}

/** Whose key this phone holds, and the button that uses it. */
export function QuickSignInCard({ card, loading, onPress }: QuickSignInCardProps) {
  const { c } = useTheme();
  const { quickSignIn } = useStrings();
  const phone = maskedPhone(card.phone);
  const name = card.displayName || phone;
  return (
    <Card style={{ gap: 14 }}>
      <View style={styles.person}>
        <Avatar name={name ?? '?'} uri={publicAssetUrl(card.avatarKey)} size={44} shape="disc" />
        <View style={styles.words}>
          <Text variant="t17" numberOfLines={1}>
            {name}
          </Text>
          {card.displayName && phone ? (
            <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
              {phone}
            </Text>
          ) : null}
        </View>
      </View>
      <Button
        title={quickSignIn.signInWith(quickSignIn.word[card.kind])}
        kitIcon={card.kind === 'face' ? 'face' : 'finger'}
        loading={loading}
        onPress={onPress}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
