import type { PayoutAccount } from '@/contract/earnings';
import { keptFor } from '../frame/keptFor';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

const demoAccount = ({ id, displayName }: Person): PayoutAccount => {
  const isUpi = id === personId('vikram');
  return {
    kind: isUpi ? 'upi' : 'bank',
    maskedAccount: isUpi ? 'vikram@upi' : '••••4417',
    status: 'verified',
    holderName: displayName,
    ifsc: isUpi ? null : 'HDFC0000128',
    bankName: isUpi ? null : 'HDFC Bank',
    addedAt: moment('160d 12:00'),
  };
};

/** Where a person's earnings go: whoever is verified in the demo world has named an account. */
export const payoutAccountOf = keptFor((person: Person): { account: PayoutAccount | null } => ({
  account: person.verified ? demoAccount(person) : null,
}));
