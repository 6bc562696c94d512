import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { RoundIconButton } from '@/kit/buttons/RoundIconButton';
import { toHref } from '@/shell/toHref';

export function MarketSearch() {
  const router = useRouter();
  const { home } = useStrings();
  return (
    <RoundIconButton
      icon="search"
      label={home.search}
      onPress={() => router.push(toHref('/discover?search=1'))}
    />
  );
}
