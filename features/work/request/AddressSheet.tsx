import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Address } from '@/contract/address';
import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { saveAddress } from '@/features/market/checkout/savedAddress';
import { Button } from '@/kit/buttons/Button';
import { addressReady, cleanAddress, EMPTY_ADDRESS } from '@/kit/forms/address';
import { AddressForm } from '@/kit/forms/AddressForm';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { SheetError } from './SheetError';

interface AddressSheetProps {
  r: WorkRequest;
  first: string;
  busy: boolean;
  error: Error | null;
  onClose: () => void;
  onSave: (shippingAddress: Address) => void;
}

/** Corrects where a parcel goes, for as long as it has not been posted. */
export function AddressSheet({ r, first, busy, error, onClose, onSave }: AddressSheetProps) {
  const { memberPage: words } = useStrings().work;
  const [address, setAddress] = useState<Address>({ ...EMPTY_ADDRESS, ...r.shippingAddress });
  const guard = useLeaveGuard(address);
  const save = () => {
    const clean = cleanAddress(address);
    void saveAddress(clean);
    onSave(clean);
  };
  return (
    <Sheet
      open
      tall
      onClose={() => guard.leave(onClose)}
      title={words.changeAddress}
      subtitle={words.changeAddressSub(first)}
      footer={
        <View style={styles.foot}>
          <SheetError error={error} />
          <Button
            title={words.saveAddress}
            loading={busy}
            whyNot={!addressReady(address) && words.addressFirst}
            onPress={save}
          />
        </View>
      }
    >
      <AddressForm title={words.whereTo} value={address} onChange={setAddress} />
    </Sheet>
  );
}

const styles = StyleSheet.create({ foot: { gap: 8 } });
