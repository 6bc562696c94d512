/*
 * Lets somebody correct the address of a parcel in a sheet. The form edits a draft of its own, and
 * saving hands a cleaned copy to the caller, who does the actual saving and supplies `busy` and
 * `error`. Only when the caller reports success is the address kept for later corrected as well.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { Address } from '@/contract/address';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { addressReady, cleanAddress, EMPTY_ADDRESS } from '@/kit/forms/address';
import { AddressForm } from '@/kit/forms/AddressForm';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { phoneLooksRight } from '../bag/useParcelGift';
import { correctKeptAddress } from './savedAddress';

interface AddressSheetProps {
  /**
   * Null starts with an empty form, and then there is no kept address to correct after saving.
   */
  address: Address | null;
  /** Who sends the parcel. */
  first: string;
  /** It can't go without a number for the courier. */
  needsPhone?: boolean;
  busy: boolean;
  error?: Error | null;
  onClose: () => void;
  /** Says whether it was saved. */
  onSave: (address: Address) => Promise<boolean>;
}

/** Corrects where a parcel goes. */
export function AddressSheet(props: AddressSheetProps) {
  const { address: before, first, needsPhone = false, busy, error, onClose, onSave } = props;
  const { addressForm: words, community, eventsMore } = useStrings();
  const errorText = useErrorText();
  // Read once, when the sheet is first drawn: a later change of the prop doesn't overwrite what is
  // being typed. The empty address fills fields that the old one lacks.
  const [address, setAddress] = useState<Address>({ ...EMPTY_ADDRESS, ...before });
  const guard = useLeaveGuard(address);
  // The label doubles as the switch: without it no phone is checked here.
  const phoneLabel = needsPhone ? eventsMore.kitPhone : undefined;
  // An address that isn't ready is reported first; this reason shows only once the rest is filled
  // in.
  const lacksPhone = phoneLabel && !phoneLooksRight(address.phone ?? '');
  async function save() {
    const clean = cleanAddress(address);
    // The old address goes along with the new one. After a failed save nothing kept is touched,
    // and the draft stays as it was.
    if ((await onSave(clean)) && before) await correctKeptAddress(before, clean);
  }
  return (
    <Sheet
      open
      tall
      onClose={() => guard.leave(onClose)}
      title={words.change}
      subtitle={words.changeSub(first)}
      footer={
        <View style={{ gap: 8 }}>
          {error ? <Note tone="red" kitIcon="alert" text={errorText(error)} /> : null}
          <Button
            title={words.save}
            loading={busy}
            whyNot={
              (!addressReady(address) && words.fillIn) ||
              (lacksPhone && community.shop.address.missing(phoneLabel))
            }
            onPress={() => void save()}
          />
        </View>
      }
    >
      <AddressForm value={address} onChange={setAddress} phoneLabel={phoneLabel} />
    </Sheet>
  );
}
