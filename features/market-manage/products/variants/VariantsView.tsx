/*
 * Leads to the variants form of a product, or to a list of products to choose from. Without a
 * product id the list is shown. With one, the product is loaded first, and the form opens only for
 * the kind `physical`; another kind ends at the list too. A choice in the list puts the id into
 * the address.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { manageProductQuery } from '@/core/queries/market';
import { useOpened } from '@/core/writes/useOpened';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { useManageProducts } from '@/features/market/sellerReads';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ListRow } from '@/kit/rows/ListRow';
import { toHref } from '@/shell/toHref';

import { leaveMarketForm } from '../leaveMarketForm';
import { VariantsForm } from './VariantsForm';

interface PageProps {
  communityId: string;
  onBack: () => void;
}

/**
 * The id is the key of `OfProduct`, so another product mounts it anew and no typed fields pass
 * from one product to the next.
 */
export function VariantsView({ communityId, productId }: { communityId: string; productId?: string }) {
  const router = useRouter();
  const page = { communityId, onBack: () => leaveMarketForm(router, communityId) };
  return productId ? (
    <OfProduct key={productId} {...page} productId={productId} />
  ) : (
    <VariantsPicker {...page} />
  );
}

function OfProduct({ productId, ...page }: PageProps & { productId: string }) {
  const title = useStrings().market.variantsRow;
  const { data: product, error, refetch } = useOpened(manageProductQuery(page.communityId, productId));
  // Covers both waiting and failure: the loading page gets the error, if there is one, and a way
  // to try again.
  if (!product)
    return (
      <ManagePageLoading
        title={title}
        communityId={page.communityId}
        error={error}
        onRetry={() => void refetch()}
      />
    );
  // An address can name a product that has no variants to edit, so the kind is checked here as
  // well as in the list.
  return product.kind === 'physical' ? (
    <VariantsForm {...page} product={product} />
  ) : (
    <VariantsPicker {...page} />
  );
}

function VariantsPicker({ communityId, onBack }: PageProps) {
  const router = useRouter();
  const { market, polishL } = useStrings();
  const { data, error, refetch } = useManageProducts(communityId);
  // Shared by the loading page and the loaded one, so the title stays the same when the data
  // comes.
  const page = { title: market.variantsRow, communityId };
  if (!data) return <ManagePageLoading {...page} error={error} onRetry={() => void refetch()} />;
  const goods = data.products.filter(({ kind }) => kind === 'physical');
  // `replace` puts the form in the list's place in the history, so going back from it does not
  // stop at the list. `onBack` does not use that history directly: it goes through
  // `leaveMarketForm`.
  return (
    <ManagePage {...page} subtitle={market.pickForVariants} purpose={polishL.variantsPurpose} onBack={onBack}>
      {goods.length === 0 ? (
        <Note kitIcon="grid" text={market.noPhysical} />
      ) : (
        <Card kind="list">
          {goods.map(({ id, name, imageKeys, variants }) => (
            <ListRow
              key={id}
              last={id === goods.at(-1)?.id}
              leading={<ProductImage assetId={imageKeys[0]} seed={id} size={44} />}
              title={name}
              subtitle={market.variantsHint(variants.length)}
              chevron
              onPress={() =>
                router.replace(toHref(`/community/${communityId}/market/manage/variants?productId=${id}`))
              }
            />
          ))}
        </Card>
      )}
    </ManagePage>
  );
}
