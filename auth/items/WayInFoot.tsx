import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

import { chooseRoute } from '../links/entryRoute';
import { AuthFootLine } from '../page/AuthFootLine';

interface WayInFootProps {
  title: string;
  /** What the person comes back to. */
  route: string;
}

/** Signs a person up or in, and brings them back to what they came for. */
export function WayInFoot({ title, route }: WayInFootProps) {
  const router = useRouter();
  const { account } = useStrings();
  const goOn = (way: '/sign-up' | '/sign-in') => {
    chooseRoute(route);
    router.push(way);
  };
  return (
    <View style={{ gap: 12 }}>
      <Button tall title={title} onPress={() => goOn('/sign-up')} />
      <AuthFootLine lead={account.haveOne} action={account.signIn} onPress={() => goOn('/sign-in')} />
    </View>
  );
}
