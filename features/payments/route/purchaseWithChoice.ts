import type { CheckoutBilling } from '@/contract/checkout';
import { accountNow } from '@/core/cache/sessionOwner';
import { rupees } from '@/core/format/rupees';
import { loadIap } from '@/device/pay/playBilling';
import type { Strings } from '@/strings/Strings';

import { askWhetherAgain } from '../open/lookFirst';
import { PlayBillingUnavailableError } from '../payErrors';
import {
  developerChoiceAvailable,
  playChoiceImage,
  playDisplayPrice,
  prepareChoiceToken,
} from '../play/billingChoice';
import { latePurchases } from '../play/restorePlayPurchases';
import { type PlayChoiceResult, userChoicePurchase } from '../play/userChoicePurchase';
import { askChoiceOnHost, type PayChoiceOption } from './usePayPrompt';

type Texts = Strings['playChoice'];

export const choiceOptions = (
  billing: CheckoutBilling,
  texts: Texts,
  playPrice?: string | null,
): PayChoiceOption[] => [
  {
    id: 'play',
    title: texts.play,
    meta: texts.playMeta,
    price: playPrice ?? rupees(billing.playPricePaise ?? billing.pricePaise),
  },
  { id: 'razorpay', title: texts.upi, meta: texts.upiMeta, price: rupees(billing.pricePaise) },
];

interface Steps {
  prepare: () => Promise<string>;
  ask: (options: PayChoiceOption[]) => Promise<PayChoiceOption['id'] | null>;
  buyOnPlay: () => Promise<PlayChoiceResult>;
}

/** Play's rules want its own dialog shown, and the token made, before the buyer is asked. */
export async function runPlayChoice(options: PayChoiceOption[], steps: Steps): Promise<PlayChoiceResult> {
  const externalTransactionToken = await steps.prepare();
  const picked = await steps.ask(options);
  if (!picked) return { kind: 'cancelled' };
  return picked === 'play' ? steps.buyOnPlay() : { kind: 'ours', externalTransactionToken };
}

/**
 * Lets the buyer choose between Google Play and our own payment, on our sheet where Play allows that. What Play has the
 * money for already is not paid again.
 */
export async function purchaseWithChoice(
  billing: CheckoutBilling,
  texts: Texts,
  what: { order?: boolean },
): Promise<PlayChoiceResult> {
  const { productId, androidSku: sku } = billing;
  const client = await loadIap();
  if (!client || !sku) throw new PlayBillingUnavailableError();
  const late = (await latePurchases()).filter((purchase) => purchase.productId === productId);
  if (late.some(({ isPaid }) => isPaid)) return { kind: 'play', alreadyApplied: false };
  if (late.length > 0 && !(await askWhetherAgain())) return { kind: 'play-pending' };

  const kind = billing.kind === 'subs' ? 'subs' : 'in-app';
  const weDraw = await developerChoiceAvailable(client);
  const onPlay = () =>
    userChoicePurchase({
      ...what,
      productId,
      sku,
      kind,
      accountId: accountNow(),
      mode: weDraw ? 'billing-choice' : 'user-choice',
    });
  const buyOnPlay = async (): Promise<PlayChoiceResult> => {
    const result = await onPlay();
    return result.kind === 'ours' ? { kind: 'cancelled' } : result;
  };
  if (billing.mode === 'play') return buyOnPlay();
  if (!weDraw) return onPlay();

  const [price, image] = await Promise.all([playDisplayPrice(client, sku, kind), playChoiceImage(client)]);
  return runPlayChoice(choiceOptions(billing, texts, price), {
    prepare: () => prepareChoiceToken(client).catch(() => Promise.reject(new PlayBillingUnavailableError())),
    ask: (options) => askChoiceOnHost(options, image),
    buyOnPlay,
  });
}
