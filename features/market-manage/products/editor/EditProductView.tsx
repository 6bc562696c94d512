import { Redirect } from 'expo-router';
import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { manageProductQuery } from '@/core/queries/market';
import { useOpened } from '@/core/writes/useOpened';
import { heldJson } from '@/features/selling/heldPrices';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';

import { manageHref } from '../../frame/manageHref';
import { mayWaitForPrice, type Prices } from './productFields';
import { ProductForm } from './ProductForm';

interface EditProductViewProps {
  communityId: string;
  productId?: string;
  /** Of a new one: the place in the shop from which the form was opened. */
  category?: string;
}

export function EditProductView({ communityId, productId, category }: EditProductViewProps) {
  return productId ? (
    <SavedProduct key={productId} communityId={communityId} productId={productId} />
  ) : (
    <ProductForm communityId={communityId} product={null} category={category} />
  );
}

function SavedProduct({ communityId, productId }: { communityId: string; productId: string }) {
  const title = useStrings().productForm.editTitle;
  const { data: product, error, refetch } = useOpened(manageProductQuery(communityId, productId));
  const [held, setHeld] = useState<Prices | null>();
  // Where the phone cannot be read the price stays empty, and the form asks for it.
  useEffect(
    () => void heldJson<Prices>('product', productId).then(setHeld, () => setHeld(null)),
    [productId],
  );
  // What is in a bundle is changed in its own form.
  if (product?.bundle)
    return <Redirect href={manageHref(communityId, `new-bundle?productId=${productId}`)} />;
  if (!product || held === undefined)
    return (
      <ManagePageLoading
        title={title}
        communityId={communityId}
        error={error}
        onRetry={() => void refetch()}
      />
    );
  return (
    <ProductForm communityId={communityId} product={product} held={mayWaitForPrice(product) ? held : null} />
  );
}
