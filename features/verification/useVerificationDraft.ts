import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';
import { accountNow, sessionOwner } from '@/core/cache/sessionOwner';
import { secureStorage } from '@/device/storage/secureStorage';

/**
 * What a creator has filled in and not yet sent. Only this phone keeps it, encrypted: it may end the app while they
 * look up their account number, or put the code into their profile.
 */
export interface VerificationDraft {
  legalName: string;
  pan: string;
  dob: string;
  selfie: { uri: string; assetId: string } | null;
  accountNumber: string;
  accountAgain: string;
  ifsc: string;
  holder: string;
  platform: 'instagram' | 'youtube';
  handle: string;
  url: string;
  sebi: string;
}

const EMPTY: VerificationDraft = {
  legalName: '',
  pan: '',
  dob: '',
  selfie: null,
  accountNumber: '',
  accountAgain: '',
  ifsc: '',
  holder: '',
  platform: 'instagram',
  handle: '',
  url: '',
  sebi: '',
};

interface DraftStore {
  draft: VerificationDraft;
  patch: (fields: Partial<VerificationDraft>) => void;
  clear: () => void;
}

export const useVerificationDraft = create<DraftStore>((set) => ({
  draft: EMPTY,
  patch: (fields) => set(({ draft }) => ({ draft: { ...draft, ...fields } })),
  clear: () => set({ draft: EMPTY }),
}));

// The next person on this phone must see neither the papers nor the face.
dropSteps.verification = () => useVerificationDraft.getState().clear();

const KEY = 'zelmora.papers';
const ignore = () => undefined;
let writes = Promise.resolve();
let isWaiting = false;

async function write() {
  isWaiting = false;
  const { draft } = useVerificationDraft.getState();
  const owner = accountNow();
  await (draft === EMPTY || !owner
    ? secureStorage.remove(KEY)
    : secureStorage.set(KEY, JSON.stringify({ owner, draft })));
}

/** One write after the other; what is typed during one goes with the next. */
useVerificationDraft.subscribe(() => {
  if (isWaiting) return;
  isWaiting = true;
  writes = writes.then(write).catch(ignore);
});

async function bringBack() {
  const [owner, kept] = await Promise.all([sessionOwner(), secureStorage.get(KEY)]);
  if (!kept || useVerificationDraft.getState().draft !== EMPTY) return;
  const { draft, ...by } = JSON.parse(kept) as { owner: string; draft: VerificationDraft };
  if (by.owner !== owner) return;
  // The file of a picture may be gone by now: it is shown from the platform.
  const selfie = draft.selfie && { ...draft.selfie, uri: '' };
  useVerificationDraft.setState({ draft: { ...EMPTY, ...draft, selfie } });
}
void bringBack().catch(ignore);
