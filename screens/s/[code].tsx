import { useLocalSearchParams } from 'expo-router';

import { ShortLink } from '@/auth/links/ShortLink';

export default function ShortLinkRoute() {
  const { code } = useLocalSearchParams<{ code: string }>();
  return <ShortLink code={code} />;
}
