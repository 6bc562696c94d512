import { useRouter } from 'expo-router';

import { firstWords } from '@/core/format/firstWords';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Kicker } from '@/kit/page/Kicker';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { BagTop } from '../bag/BagButton';
import { FlowPage } from '../kit/FlowPage';
import { shopHref } from '../marketHrefs';
import { useGiftOptions } from '../marketReads';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import { ShopFrame } from '../shop/ShopFrame';
import { useShopTitle } from '../shop/useShopTitle';

/** In place of a product that only members of a paid plan may buy. */
export function PaidOnly({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const router = useRouter();
  const { edge, place } = useStrings().community.shop;
  const { title, communityName } = useShopTitle(communityId);
  const creatorName = useCommunityLookup()(communityId)?.creatorName ?? communityName;
  const plan = useGiftOptions(communityId).data?.plans[0];
  const planName = plan?.groupName ?? plan?.name;
  const price = plan && edge.perInterval(rupees(plan.pricePaise), plan.interval);
  const back = () => goBack(router, shopHref(communityId));
  const openCommunity = () => router.push(toHref(`/community/${communityId}`));
  return (
    <ShopFrame
      title={edge.members}
      subtitle={place(title, communityName)}
      onBack={back}
      right={<BagTop communityId={communityId} />}
    >
      <FlowPage
        bar={
          price ? (
            <Button kitIcon="lock" title={edge.joinPlan(price)} onPress={openCommunity} />
          ) : (
            <Button variant="secondary" title={edge.seeShop} onPress={back} />
          )
        }
      >
        <Card style={{ marginTop: 8, gap: 14 }}>
          <Kicker icon="lock" text={edge.onlyFor(planName || edge.members)} color={c.gold.ink} />
          <Text style={[typeStyle('row'), { marginTop: -8 }]}>
            {edge.onlyMembers(firstWords(creatorName))}
          </Text>
          {planName && price ? <Text variant="m">{edge.joinThen(planName, price)}</Text> : null}
          <Button variant="secondary" small title={edge.seePlan} onPress={openCommunity} />
        </Card>
      </FlowPage>
    </ShopFrame>
  );
}
