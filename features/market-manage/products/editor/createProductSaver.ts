/*
 * Saves the product form: a new product is created, a stored one gets just its changes, and then
 * the price held on this phone and the note to publish later are brought in line. The returned
 * function shares `shown` between calls, the state from which the next change is measured. A retry
 * must therefore use the same saver. Both ways end in `stored`.
 */
import { leftOf } from '@/contract/agreed/leftOf';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { ManagedProduct } from '@/contract/market';
import { isUnclear } from '@/core/api/isUnclear';
import { toPaise } from '@/core/format/money';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { createItemSaver } from '@/features/selling/createItemSaver';
import { dropHeldPrice, holdJson } from '@/features/selling/heldPrices';
import { forgetToPublish, publishLater } from '@/features/selling/publishLater';
import { isUnverifiedError } from '@/features/selling/sellGate';

import { changeProduct, createProduct, createProductOnce, readProduct } from '../productCalls';
import { wholeOrNull } from '../typedValues';
import {
  fieldsOf,
  type FilledProduct,
  mayWaitForPrice,
  type ProductFields,
  type ProductStatus,
  saveBodyOf,
  textsOf,
} from './productFields';

interface ProductSave {
  form: FilledProduct;
  status: ProductStatus;
  /**
   * The price may not go out yet: the platform gets a draft at 0 and this phone keeps the amount.
   */
  holdsPrice: boolean;
  /** Of a new product. */
  picks: readonly IncludedGroupPick[];
  /** What a stored product said when these words were begun: it may have been before the app was ended. */
  over?: ProductFields;
}

const filledOf = (product: ManagedProduct | null): FilledProduct => ({
  ...fieldsOf(product),
  imageKeys: product?.imageKeys ?? [],
});

/**
 * A form keeps one for as long as it is open. `opened` is the product that it started from; `onMade` comes as soon
 * as the platform has the product or may have it, also when a later step fails: its kind is settled then.
 */
export function createProductSaver(communityId: string, opened: ManagedProduct | null, onMade: () => void) {
  const saveNew = createItemSaver(communityId);
  // Made per form, not per save, so that a second try can find what an unanswered first one
  // created.
  const once = createProductOnce(communityId);
  const othersFirst = createOthersFirst();
  let shown = { form: filledOf(opened), status: opened?.status };

  return async ({ form, status, holdsPrice, picks, over }: ProductSave) => {
    // Archiving sells nothing, so the typed price is then sent as it is.
    const held = holdsPrice && status !== 'archived';
    let saved: ManagedProduct | undefined;

    function bodyOf(filled: FilledProduct, product: ManagedProduct | null, as: ProductStatus) {
      const body = saveBodyOf(filled, product, held ? 'draft' : as);
      if (!held) return body;
      // An empty price and 349 both give `priceWaits` true; a typed 0 gives false, since free is a
      // choice.
      return { ...body, pricePaise: 0, mrpPaise: null, priceWaits: toPaise(filled.price) !== 0 };
    }

    const send = (as: ProductStatus, call: (status: ProductStatus) => Promise<ManagedProduct>) =>
      call(held ? 'draft' : as).catch((error: unknown) => {
        // The platform may still refuse to sell. The same content is then sent once more as a
        // draft; other errors, and a second refusal, reach the caller.
        if (!isUnverifiedError(error)) throw error;
        return call('draft');
      });

    async function stored(product: ManagedProduct) {
      saved = product;
      onMade();
      shown = { form, status: product.status };
      // Taken from the form again, because the body that was sent has a held price replaced by 0.
      const { pricePaise, mrpPaise } = saveBodyOf(form, opened, status);
      if (held && form.price.trim()) await holdJson('product', product.id, { pricePaise, mrpPaise });
      else await dropHeldPrice('product', product.id);
      // A later save as draft or archived also withdraws an earlier wish to publish.
      if (held && status === 'active') await publishLater({ kind: 'product', id: product.id, communityId });
      else await forgetToPublish('product', product.id);
      return { id: product.id, productId: product.id };
    }

    /** Pieces are sold, and colleagues save, while a form is open. */
    async function sendChange({ id }: { id: string }) {
      const now = await readProduct(communityId, id);
      const stands = filledOf(now);
      const began = (opened && over) || shown.form;
      // Throws when a colleague's text would be overwritten unseen; the next save with the same
      // saver may pass.
      othersFirst(textsOf(stands), { opened: textsOf(began), typed: textsOf(form) });
      // The form's stock follows what is sold.
      const filled = onTopOf(stands, { opened: { ...shown.form, stock: began.stock }, typed: form });
      // With 10 seen, 16 typed and 8 left, two were sold, so 14 is sent. An empty number on any
      // side skips this.
      const [seen, typed] = [wholeOrNull(began.stock), wholeOrNull(form.stock)];
      if (seen !== null && typed !== null && now.stock !== null)
        filled.stock = String(leftOf({ seen, typed, now: now.stock }));
      // A price that waits is known to this phone alone.
      if (mayWaitForPrice(now)) Object.assign(filled, { price: form.price, mrp: form.mrp });
      const body = bodyOf(filled, now, status);
      // A status equal to the one shown is no change, so a colleague's archiving stands.
      return send(status === shown.status ? now.status : status, (as) => {
        const changes = changedFields({ opened: now, typed: { ...body, status: as } });
        // Goes along with a changed stock, so that pieces sold on the way can still be taken off.
        const stockSeen = changes.stock === undefined ? undefined : (now.stock ?? undefined);
        return changeProduct(communityId, id, { ...changes, stockSeen });
      });
    }

    function sendNew() {
      // Set before the call: if the answer is lost, the next try compares with what was sent, not
      // with an empty form.
      shown = { form, status: undefined };
      const body = bodyOf(form, null, status);
      return send(status, (as) =>
        createProduct(communityId, { kind: form.kind, ...body, status: as === 'archived' ? 'draft' : as }),
      ).catch((error: unknown) => {
        // The platform may have it despite the error, so the kind is settled already.
        if (isUnclear(error)) onMade();
        throw error;
      });
    }

    const change = (product: { id: string }) => sendChange(product).then(stored);
    const create = () =>
      once({
        create: sendNew,
        // Recognises the product of an unanswered creation by its words.
        isIt: (made) =>
          !made.bundle &&
          says(made, {
            name: form.name,
            kind: form.kind,
            description: form.description,
            details: form.details,
          }),
        change: sendChange,
      }).then(stored);

    await (opened ? change(opened) : saveNew({ create, change, picks }));
    return { product: saved!, held };
  };
}
