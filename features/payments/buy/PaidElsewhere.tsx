import { useRouter, useUnstableGlobalHref } from 'expo-router';
import { View } from 'react-native';

import { addPhoneHref } from '@/auth/phone/usePhoneGate';
import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** For whoever has paid the creator by their other number, before they pay a second time. */
export function PaidElsewhere() {
  const router = useRouter();
  // With the offer that they came by.
  const page = useUnstableGlobalHref();
  const { c } = useTheme();
  const { addPhone, otp } = useStrings();
  const phone = useAuth(({ session }) => session?.account.phone);
  const change = () => router.push(phone ? '/(app)/change-phone' : addPhoneHref('paid', page));
  return (
    <Note kitIcon="phone">
      <View style={{ gap: 8, alignItems: 'flex-start' }}>
        <Text style={[typeStyle('meta'), { color: c.ink2 }]}>{addPhone.why.paid}</Text>
        <Button variant="mini" title={phone ? otp.changeNumber : addPhone.title} onPress={change} />
      </View>
    </Note>
  );
}
