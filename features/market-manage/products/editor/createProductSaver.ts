import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { ManagedProduct } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { createItemSaver } from '@/features/selling/createItemSaver';
import { dropHeldPrice, holdJson } from '@/features/selling/heldPrices';
import { isUnverifiedError } from '@/features/selling/sellGate';

import { changeProduct, readProduct } from '../productCalls';
import { fieldsOf, type FilledProduct, type ProductStatus, saveBodyOf } from './productFields';

interface ProductSave {
  form: FilledProduct;
  status: ProductStatus;
  holdsPrice: boolean;
  /** Of a new product. */
  picks: readonly IncludedGroupPick[];
}

/**
 * A form keeps one for as long as it is open. `opened` is the product that it started from; `onStored` comes as soon
 * as the platform has the product, also when a later step fails.
 */
export function createProductSaver(communityId: string, opened: ManagedProduct | null, onStored: () => void) {
  const saveNew = createItemSaver(communityId);
  let stockShown = fieldsOf(opened).stock;

  return async ({ form, status, holdsPrice, picks }: ProductSave) => {
    const held = holdsPrice && status !== 'archived';
    const typed = saveBodyOf(form, opened, held ? 'draft' : status);
    const body = held ? { ...typed, pricePaise: 0, mrpPaise: null } : typed;
    let saved: ManagedProduct | undefined;

    async function send(call: (status: ProductStatus | undefined) => Promise<ManagedProduct>) {
      saved = await call(body.status).catch((error: unknown) => {
        if (!isUnverifiedError(error)) throw error;
        return call('draft');
      });
      onStored();
      stockShown = form.stock;
      const { pricePaise, mrpPaise } = typed;
      if (held && form.price.trim()) await holdJson('product', saved.id, { pricePaise, mrpPaise });
      else await dropHeldPrice('product', saved.id);
      return { id: saved.id, productId: saved.id };
    }

    async function change({ id }: { id: string }) {
      const untouched = form.kind === 'physical' && form.stock === stockShown;
      const stock = untouched ? (await readProduct(communityId, id)).stock : body.stock;
      return send((as) => changeProduct(communityId, id, { ...body, stock, status: as }));
    }

    const create = () =>
      send((as) =>
        answerOf(
          api.POST('/v1/communities/{communityId}/market/manage/products', {
            params: { path: { communityId } },
            body: { kind: form.kind, ...body, status: as === 'archived' ? 'draft' : as },
          }),
        ),
      );

    await (opened ? change(opened) : saveNew({ create, change, picks }));
    return { product: saved!, held };
  };
}
