import { useLocalSearchParams } from 'expo-router';

import { OpenSharedItem } from '@/auth/items/OpenSharedItem';

type Params = { slug: string; id: string; handle?: string; ref?: string; join?: string };

export default function OpenSharedItemRoute() {
  const { ref, join, ...link } = useLocalSearchParams<Params>();
  return <OpenSharedItem {...link} refCode={ref} join={join === '1'} />;
}
