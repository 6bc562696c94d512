import { Platform, type TextInputProps } from 'react-native';

import type { Address } from '@/contract/address';

/** What browsers and phones fill in call a city and a state by other names. */
const [autoCity, autoState] =
  Platform.OS === 'web'
    ? ['address-level2', 'address-level1']
    : ['postal-address-locality', 'postal-address-region'];
export const AUTO_PLACE = { city: autoCity, state: autoState } as Record<
  'city' | 'state',
  TextInputProps['autoComplete']
>;

export const EMPTY_ADDRESS: Address = {
  name: '',
  line1: '',
  line2: '',
  city: '',
  state: '',
  pincode: '',
  phone: '',
};

/** The address as it is sent: trimmed, and without the optional lines that are empty. */
export function cleanAddress(address: Address): Address {
  const line2 = address.line2?.trim();
  const phone = address.phone?.trim();
  return {
    name: address.name.trim(),
    line1: address.line1.trim(),
    city: address.city.trim(),
    state: address.state.trim(),
    pincode: address.pincode.trim(),
    ...(line2 && { line2 }),
    ...(phone && { phone }),
  };
}

const FILLED = { name: /../, line1: /.../, pincode: /^[1-9]\d{5}$/, city: /../, state: /../ };

/** The first line that a parcel cannot do without, and that is not there yet. */
export const missingLine = (address: Address) =>
  (Object.keys(FILLED) as (keyof typeof FILLED)[]).find((line) => !FILLED[line].test(address[line].trim()));

export const addressReady = (address: Address) => missingLine(address) === undefined;
