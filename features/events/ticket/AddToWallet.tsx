import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { openOutside } from '@/device/links/openOutside';
import { showToast } from '@/kit/dialogs/showToast';

import { usePasses } from '../passes/usePasses';
import { WalletBadge } from './WalletBadge';

/** Only where the server offers it. */
export function AddToWallet({ ticketId }: { ticketId: string }) {
  const words = useStrings().events.ticket;
  const { passes, googleWallet } = usePasses();
  const [busy, setBusy] = useState(false);
  const url = googleWallet && passes.find(({ id }) => id === ticketId)?.walletUrl;
  if (!url) return null;
  const open = async () => {
    setBusy(true);
    if (!(await openOutside(url))) showToast(words.noWallet, { tone: 'failed' });
    setBusy(false);
  };
  return <WalletBadge title={words.addToWallet} busy={busy} onPress={() => void open()} />;
}
