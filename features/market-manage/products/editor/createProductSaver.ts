import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { ManagedProduct } from '@/contract/market';
import { isUnclear } from '@/core/api/isUnclear';
import { toPaise } from '@/core/format/money';
import { createItemSaver } from '@/features/selling/createItemSaver';
import { dropHeldPrice, holdJson } from '@/features/selling/heldPrices';
import { isUnverifiedError } from '@/features/selling/sellGate';

import { changeProduct, createProduct, createProductOnce, readProduct } from '../productCalls';
import { fieldsOf, type FilledProduct, type ProductStatus, saveBodyOf } from './productFields';

interface ProductSave {
  form: FilledProduct;
  status: ProductStatus;
  holdsPrice: boolean;
  /** Of a new product. */
  picks: readonly IncludedGroupPick[];
}

/**
 * A form keeps one for as long as it is open. `opened` is the product that it started from; `onMade` comes as soon
 * as the platform has the product or may have it, also when a later step fails: its kind is settled then.
 */
export function createProductSaver(communityId: string, opened: ManagedProduct | null, onMade: () => void) {
  const saveNew = createItemSaver(communityId);
  const once = createProductOnce(communityId);
  let stockShown = fieldsOf(opened).stock;

  return async ({ form, status, holdsPrice, picks }: ProductSave) => {
    const held = holdsPrice && status !== 'archived';
    const typed = saveBodyOf(form, opened, held ? 'draft' : status);
    const body = held
      ? { ...typed, pricePaise: 0, mrpPaise: null, priceWaits: toPaise(form.price) !== 0 }
      : typed;
    let saved: ManagedProduct | undefined;

    const send = (call: (status: ProductStatus | undefined) => Promise<ManagedProduct>) =>
      call(body.status).catch((error: unknown) => {
        if (!isUnverifiedError(error)) throw error;
        return call('draft');
      });

    async function stored(product: ManagedProduct) {
      saved = product;
      onMade();
      stockShown = form.stock;
      const { pricePaise, mrpPaise } = typed;
      if (held && form.price.trim()) await holdJson('product', product.id, { pricePaise, mrpPaise });
      else await dropHeldPrice('product', product.id);
      return { id: product.id, productId: product.id };
    }

    async function sendChange({ id }: { id: string }) {
      const untouched = form.kind === 'physical' && form.stock === stockShown;
      const stock = untouched ? (await readProduct(communityId, id)).stock : body.stock;
      return send((as) => changeProduct(communityId, id, { ...body, stock, status: as }));
    }

    function sendNew() {
      stockShown = form.stock;
      return send((as) =>
        createProduct(communityId, { kind: form.kind, ...body, status: as === 'archived' ? 'draft' : as }),
      ).catch((error: unknown) => {
        if (isUnclear(error)) onMade();
        throw error;
      });
    }

    const change = (product: { id: string }) => sendChange(product).then(stored);
    const create = () =>
      once({
        create: sendNew,
        isIt: ({ name, kind, bundle }) => name === body.name && kind === form.kind && !bundle,
        change: sendChange,
      }).then(stored);

    await (opened ? change(opened) : saveNew({ create, change, picks }));
    return { product: saved!, held };
  };
}
