import type { TextInputProps } from 'react-native';

import type { Address } from '@/contract/address';
import { useStrings } from '@/core/locale/useStrings';

import { AUTO_PLACE } from './address';
import { BareInput } from './BareInput';
import { FormCard } from '../fields/FormCard';
import { FormRow } from '../fields/FormRow';

interface AddressFormProps {
  value: Address;
  onChange: (address: Address) => void;
  title?: string;
  phoneLabel?: string;
}

export function AddressForm({ value, onChange, title, phoneLabel }: AddressFormProps) {
  const words = useStrings().addressForm;
  const fields: [keyof Address, string, TextInputProps?][] = [
    ['name', words.addrName, { autoComplete: 'name' }],
    ['line1', words.addrLine1, { autoComplete: 'street-address' }],
    ['line2', words.addrLine2],
    ['city', words.addrCity, { autoComplete: AUTO_PLACE.city }],
    ['state', words.addrState, { autoComplete: AUTO_PLACE.state }],
    ['pincode', words.addrPin, { keyboardType: 'number-pad', maxLength: 6 }],
    ['phone', phoneLabel ?? words.addrPhone, { keyboardType: 'phone-pad' }],
  ];
  return (
    <FormCard title={title} footer={words.addrPrivate}>
      {fields.map(([field, label, input]) => (
        <FormRow key={field} label={label}>
          <BareInput
            accessibilityLabel={label}
            value={value[field] ?? ''}
            onChangeText={(text) => onChange({ ...value, [field]: text })}
            maxLength={200}
            {...input}
          />
        </FormRow>
      ))}
    </FormCard>
  );
}
