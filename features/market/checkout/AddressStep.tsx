/*
 * Asks where the goods are to go, as one step of the checkout. The address and its checks live in
 * the `delivery` object: each keystroke sends it a whole new address, and it tells back which
 * field is missing and what is known about the pincode. From that this step draws the rows, the
 * hint under the pincode and the reason why the button can't be used yet.
 */
import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';

import type { Address } from '@/contract/address';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';
import { AUTO_PLACE } from '@/kit/forms/address';
import { BareInput } from '@/kit/forms/BareInput';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import type { Strings } from '@/strings/Strings';

import type { BagLine } from '../bag/bagLines';
import { FlowPage } from '../kit/FlowPage';
import type { Delivery } from './useDelivery';

interface AddressStepProps {
  head: ReactNode;
  lines: readonly BagLine[];
  delivery: Delivery;
  onNext: () => void;
}

/**
 * Picks one hint, the most pressing first: a pincode that doesn't exist, then one from another
 * state, then the typed city and state, and last the place that the pincode points to.
 */
function pinHint(texts: Strings['community']['shop']['address'], { address, pin }: Delivery) {
  const [city, state] = [address.city.trim(), address.state.trim()];
  // Nothing is said while the pincode is still being typed, so a half-typed one draws no
  // complaint.
  if (!/^\d{6}$/.test(address.pincode.trim())) return undefined;
  if (pin && !pin.valid) return texts.pinNotIndian;
  // Without a single place the states stand in: two of them read as "Goa / Karnataka". With no
  // states either this is an empty string, and the hints that need a place are passed over.
  const place = pin && (pin.place ?? pin.states.join(' / '));
  if (place && pin.stateMismatch) return texts.pinOtherState(place, state);
  // Needs no answer about the pincode: with Pune and MH typed it reads "Pune, MH" even when `pin`
  // is absent.
  if (city && state) return `${city}, ${state}`;
  return place ? texts.pinIn(place) : undefined;
}

export function AddressStep({ head, lines, delivery, onNext }: AddressStepProps) {
  const { community, market } = useStrings();
  const texts = community.shop.address;
  // `keep` has three values: null hides the row for saving the address, while true and false are
  // the positions of its switch.
  const { address, start, keep } = delivery;

  // Until the address is known there is no bar, so nobody can go on from here. Waiting shows a
  // skeleton; any other start offers to add an address, and that button passes on the current one
  // unchanged.
  if (start !== 'known')
    return (
      <FlowPage bar={null}>
        {head}
        {start === 'waiting' ? (
          <SkeletonList variant="row" count={4} />
        ) : (
          <EmptyState
            icon="map-pin"
            title={community.trust.noAddress}
            body={community.trust.noAddressBody}
            action={community.trust.addAddress}
            actionIcon="plus"
            onAction={() => delivery.setAddress(address)}
          />
        )}
      </FlowPage>
    );

  // Each entry holds the field, what its row shows and what its input needs. The field also looks
  // up the value and the example text, so it must be a key of the address. The input's own
  // settings are spread last, which is how the pincode's limit of 6 beats the general 200.
  const fields: [keyof Address, FormRowProps, TextInputProps][] = [
    ['name', { label: texts.name }, { autoComplete: 'name' }],
    [
      'phone',
      { label: texts.phone, hint: texts.phoneHelp },
      { autoComplete: 'tel', keyboardType: 'phone-pad' },
    ],
    ['line1', { label: texts.street }, { autoComplete: 'street-address' }],
    ['line2', { label: market.addressLine2, optional: true }, {}],
    [
      'pincode',
      { label: texts.pincode, hint: pinHint(texts, delivery), error: delivery.isPinWrong },
      { autoComplete: 'postal-code', keyboardType: 'number-pad', maxLength: 6 },
    ],
    ['city', { label: market.city }, { autoComplete: AUTO_PLACE.city }],
    ['state', { label: market.state }, { autoComplete: AUTO_PLACE.state }],
  ];
  // Looks the field up among the rows, so that the message can name it by the label the buyer
  // sees.
  const missing = fields.find(([field]) => field === delivery.missing);
  // A missing field goes before a wrong pincode. For the latter the button repeats the hint that
  // already stands in the pincode's row.
  const whyNot = missing ? texts.missing(missing[1].label) : delivery.isPinWrong && pinHint(texts, delivery);
  // The note about files is for mixed bags only and names the first file and the first of the
  // goods.
  const file = lines.find(({ physical }) => !physical);
  const goods = lines.find(({ physical }) => physical);
  return (
    <FlowPage bar={<Button title={texts.next} whyNot={whyNot} onPress={onNext} />}>
      {head}
      <FormCard>
        {fields.map(([field, row, input]) => (
          <FormRow key={field} {...row}>
            <BareInput
              accessibilityLabel={row.label}
              placeholder={market.addressExamples[field]}
              value={address[field] ?? ''}
              onChangeText={(text) => delivery.setAddress({ ...address, [field]: text })}
              maxLength={200}
              {...input}
            />
          </FormRow>
        ))}
        {keep === null ? null : (
          <FormRow
            label={texts.save}
            value={texts.saveLine}
            trailing={
              <Toggle value={keep} onValueChange={delivery.setKeep} accessibilityLabel={texts.save} />
            }
          />
        )}
      </FormCard>
      {file && goods ? <Note kitIcon="info" text={texts.pdfNote(file.name, goods.name)} /> : null}
    </FlowPage>
  );
}
