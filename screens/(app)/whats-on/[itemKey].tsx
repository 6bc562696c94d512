import { useLocalSearchParams } from 'expo-router';

import { ItemPage } from '@/features/whatsOn/detail/ItemPage';

export default function WhatsOnItemRoute() {
  const { itemKey } = useLocalSearchParams<{ itemKey: string }>();
  return <ItemPage itemKey={itemKey} />;
}
