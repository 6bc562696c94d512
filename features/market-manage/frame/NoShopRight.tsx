import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { NoRight } from '@/kit/states/NoRight';
import { toHref } from '@/shell/toHref';

/** In the place of a list that the person may not run. They can still buy like any member. */
export function NoShopRight({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { seeShop } = useStrings().manageTab.shop;
  return (
    <NoRight
      action={seeShop}
      onAction={() => router.push(toHref(`/community/${communityId}/market?as=member`))}
    />
  );
}
