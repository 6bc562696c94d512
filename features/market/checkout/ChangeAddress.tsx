import { useState } from 'react';

import type { Address } from '@/contract/address';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';

import { AddressSheet } from './AddressSheet';

interface ChangeAddressProps {
  address: Address;
  /** Who sends the parcel. */
  first: string;
  mayChange: boolean;
  send: (address: Address) => Promise<unknown>;
}

/** Stands beneath an address for as long as it can be put right. What is typed stays for whoever was too late. */
export function ChangeAddress({ address, first, mayChange, send }: ChangeAddressProps) {
  const words = useStrings().addressForm;
  const [isOpen, setOpen] = useState(false);
  const change = useMutation({
    mutationFn: send,
    onSuccess() {
      setOpen(false);
      showToast(words.saved, { icon: 'check', tone: 'done' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <>
      {mayChange ? <Button variant="quiet" title={words.change} onPress={() => setOpen(true)} /> : null}
      {isOpen ? (
        <AddressSheet
          needsPhone
          address={address}
          first={first}
          busy={change.isPending}
          onClose={() => setOpen(false)}
          onSave={(to) =>
            change.mutateAsync(to).then(
              () => true,
              () => false,
            )
          }
        />
      ) : null}
    </>
  );
}
