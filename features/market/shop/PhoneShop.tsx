/*
 * Puts a member's view of a shop together: ShopFrame gives the top bar with the bag, ShopList the
 * products, and this page fills the list's head and foot. The community comes from the lookup and
 * may be absent at first, so title, niche and purpose all have fallbacks. With `isFirstPlace`, a
 * niche that splits its shop changes the title, the purpose and the products that are listed.
 */
import { useRouter } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { NicheKey } from '@/contract/niche';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { useWideKind } from '@/kit/layout/windowKind';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { BagTop } from '../bag/BagButton';
import { productHref } from '../marketHrefs';
import { useMarket } from '../marketReads';
import { inSecondPlace, nicheShop, shopSplitWords } from '../nicheShop';
import { OwnedDigital } from '../notes/OwnedDigital';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import { usePicksCount } from '../picks/usePicksCount';
import { ShopFrame } from './ShopFrame';
import { SHOP_WIDTH, ShopList } from './ShopList';
import { useShopTitle } from './useShopTitle';

interface PicksRowProps {
  communityId: string;
  niche: NicheKey | null | undefined;
  creatorName: string;
}

/**
 * The row that leads to the creator's picks, drawn in the foot of the shop.
 */
function PicksRow({ communityId, niche, creatorName }: PicksRowProps) {
  const router = useRouter();
  const { community, modMarket } = useStrings();
  // No row for a count of 0 or one that is not known yet. The other hooks are called above this
  // return, so their order stays the same when the count arrives.
  if (!usePicksCount(communityId, niche)) return null;
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="star" size={44} />}
        title={modMarket.shop.picks}
        meta={community.picks.purpose(creatorName)}
        chevron
        wrap
        onPress={() => router.push(toHref(`/community/${communityId}/market/picks`))}
      />
    </Card>
  );
}

interface PhoneShopProps {
  communityId: string;
  /**
   * Leaves out the back button, as a tab has no page to go back to.
   */
  inTab?: boolean;
  /** Only the first place of a shop that its niche splits in two; the other has a page of its own. */
  isFirstPlace?: boolean;
}

/** A community's shop as its members see it. */
export function PhoneShop({ communityId, inTab = false, isFirstPlace = false }: PhoneShopProps) {
  const router = useRouter();
  const strings = useStrings();
  const { modMarket } = strings;
  const { bottom } = useSafeAreaInsets();
  const isWide = useWideKind() !== 'phone';
  const { title, communityName } = useShopTitle(communityId);
  const community = useCommunityLookup()(communityId);
  // Read here for the licences alone; ShopList reads the same query itself. Until it arrives the
  // list is empty and no licence note is drawn.
  const products = useMarket(communityId).data?.products ?? [];

  // Null unless the first place was asked for and the niche has words for a split. The title, the
  // first line and the `only` filter below all hang on this one value, so they change together.
  const split = isFirstPlace ? shopSplitWords(strings, community?.niche) : null;
  const creatorName = firstName(community?.creatorName);
  // The split's own line comes first, then the niche's purpose; with neither, the head leaves the
  // text out.
  const purpose = split?.firstLine ?? nicheShop(strings, community?.niche, creatorName)?.purpose;
  // Each licence number is told once, in the order of the products: two foods under one number and
  // a third under another give two entries. An absent or empty number becomes [], which flatMap
  // drops.
  const licences = [...new Set(products.flatMap(({ foodLabel }) => foodLabel?.fssaiNumber || []))];
  return (
    <ShopFrame
      title={split?.first ?? title}
      subtitle={communityName}
      maxWidth={SHOP_WIDTH}
      onBack={inTab ? undefined : () => goBack(router)}
      right={<BagTop communityId={communityId} />}
    >
      <ShopList
        communityId={communityId}
        wide={isWide}
        only={split ? (product) => !inSecondPlace(community?.niche, product) : undefined}
        onOpenProduct={(productId) => router.push(productHref(communityId, productId))}
        endRoom={bottom + 16}
        head={
          <>
            {purpose ? <Text variant="purpose">{purpose}</Text> : null}
            <SuspendedNotice communityId={communityId} />
          </>
        }
        foot={
          <>
            <OwnedDigital communityId={communityId} />
            <PicksRow communityId={communityId} niche={community?.niche} creatorName={creatorName} />
            {licences.length > 0 ? (
              <Note tone="meta" kitIcon="shield" text={modMarket.shop.fssai(licences.join(', '))} />
            ) : null}
          </>
        }
      />
    </ShopFrame>
  );
}
