/*
 * Asks Play about products and the choice of payment, and turns a failed question into false, null
 * or undefined. Only prepareChoiceToken lets a failure through to its caller.
 */
import type { PlayClient, PlayProductType } from '@/device/pay/PlayClient';

import { connect } from './playConnection';

/** Whether Play lets the app draw the choice between the two ways to pay. */
export async function developerChoiceAvailable(client: PlayClient) {
  if (!(await connect(client, 'billing-choice'))) return false;
  const program = await client.choiceProgram().catch(() => null);
  return Boolean(program?.available && program.drawnByApp);
}

/**
 * A failure of the information screen rejects as well, so the caller gets the token only after
 * that step went through.
 */
export async function prepareChoiceToken(client: PlayClient) {
  const token = await client.createChoiceToken();
  await client.showChoiceInformation(token);
  return token;
}

export const playProduct = async (client: PlayClient, sku: string, type: PlayProductType) =>
  (await client.products([sku], type).catch(() => [])).find((product) => product.sku === sku);

/**
 * An empty price becomes null too.
 */
export const playDisplayPrice = async (client: PlayClient, sku: string, type: PlayProductType) =>
  (await playProduct(client, sku, type))?.displayPrice || null;

export const playChoiceImage = async (client: PlayClient) =>
  (await client.choiceImage().catch(() => null)) || null;
