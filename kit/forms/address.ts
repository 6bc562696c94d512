import type { Address } from '@/contract/address';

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

export function addressReady(address: Address) {
  const { name, line1, city, state, pincode } = cleanAddress(address);
  const filled = name.length >= 2 && line1.length >= 3 && city.length >= 2 && state.length >= 2;
  return filled && /^[1-9]\d{5}$/.test(pincode);
}
