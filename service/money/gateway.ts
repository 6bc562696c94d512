import { createHmac, randomBytes } from 'node:crypto';
import type { PaymentProof } from '@/contract/orders';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { World } from '../world/World';

/** The key that tells the app that no real money moves. */
export const DEMO_KEY_ID = 'qxa_demo_stub';

/** Something that waits to be paid at the stand-in for the payment gateway. */
export interface Payment {
  payerId: string;
  name: string;
  amountPaise: number;
  isOpen: () => boolean;
  paid: () => void;
  failed: () => void;
}

const gatewayOf = keptFor((_world: World) => ({
  payments: new Map<string, Payment>(),
  secret: randomBytes(32),
}));

/** Gives the gateway's id of the payment: the same for the same `ownId`. */
export function openPayment(world: World, kind: 'order' | 'sub', ownId: string, payment: Payment) {
  const gatewayId = `${kind}_${ownId}`;
  gatewayOf(world).payments.set(gatewayId, payment);
  return gatewayId;
}

export const paymentBy = (world: World, gatewayId: string) => gatewayOf(world).payments.get(gatewayId);

export const signatureOf = (world: World, gatewayId: string, paymentId: string) =>
  createHmac('sha256', gatewayOf(world).secret).update(`${gatewayId}|${paymentId}`).digest('hex');

/** Takes the proof that the gateway's sheet gave the payer. */
export function acceptProof(world: World, payerId: string, gatewayId: string, proof: PaymentProof) {
  const payment = paymentBy(world, gatewayId);
  if (
    payment?.payerId !== payerId ||
    proof.signature !== signatureOf(world, gatewayId, proof.razorpayPaymentId)
  )
    refuse(400, 'payment.bad_signature', 'This payment could not be checked');
  if (payment.isOpen()) payment.paid();
  return {};
}
