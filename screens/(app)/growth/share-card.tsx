import { useLocalSearchParams } from 'expo-router';

import { ShareCardScreen } from '@/features/growth/share/card/ShareCardScreen';

export default function ShareCardRoute() {
  const { target, from } = useLocalSearchParams<{ target?: string; from?: string }>();
  return <ShareCardScreen target={target} from={from} />;
}
