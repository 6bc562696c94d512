import type { Address } from '@/contract/address';
import type { NewWorkOrder, WorkStyle } from '@/contract/work';
import type { NewWorkRequest } from '@/contract/workRequests';
import { typedPaise } from '@/core/format/money';
import { addressReady, cleanAddress } from '@/kit/forms/address';
import type { Strings } from '@/strings/stringsFor';

import { istDay } from '../workDays';
import { type Picks, pickedChoices } from '../workMoney';

export interface OrderFields {
  title: string;
  brief: string;
  /** A day, or empty. */
  neededBy: string;
  picks: Picks;
  address: Address;
  /** Rupees as they are typed. */
  budgetMin: string;
  budgetMax: string;
}

/** The example itself, or the wrap around it where it does not say that it is one. */
export const eg = (text: string, wrap: (text: string) => string) =>
  /^(e\.g\.|जैसे)/i.test(text) ? text : wrap(text.charAt(0).toLowerCase() + text.slice(1));

function sharedBody({ brief, neededBy, budgetMin, budgetMax }: OrderFields, fileIds: string[]) {
  const budgetMinPaise = typedPaise(budgetMin);
  const budgetMaxPaise = typedPaise(budgetMax);
  return {
    brief: brief.trim(),
    fileIds,
    ...(neededBy && { neededBy }),
    ...(budgetMinPaise && { budgetMinPaise }),
    ...(budgetMaxPaise && { budgetMaxPaise }),
  };
}

export function requestBody(fields: OrderFields, fileIds: string[]): NewWorkRequest {
  const title = fields.title.trim();
  return { type: 'custom', ...sharedBody(fields, fileIds), ...(title && { title }) };
}

export function orderBody(style: WorkStyle, fields: OrderFields, fileIds: string[]): NewWorkOrder {
  const { picks, address } = fields;
  return {
    ...sharedBody(fields, fileIds),
    ...(pickedChoices(style.options, picks).length > 0 && { options: picks }),
    ...(style.delivery === 'parcel' && { shippingAddress: cleanAddress(address) }),
  };
}

/** Why the order cannot be sent as it stands. */
export function orderProblem(
  style: WorkStyle | null,
  fields: OrderFields,
  words: Strings['work']['orderForm'],
) {
  const { brief, neededBy, address, budgetMin, budgetMax } = fields;
  const [lowest, highest] = [typedPaise(budgetMin), typedPaise(budgetMax)];
  if (!brief.trim()) return words.briefMissing;
  if (neededBy && neededBy < istDay()) return words.dayPast;
  if (lowest && highest && lowest > highest) return words.budgetWrong;
  if (style?.delivery === 'parcel' && !addressReady(address)) return words.addressMissing;
  return null;
}
