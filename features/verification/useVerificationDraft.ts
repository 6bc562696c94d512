import { create } from 'zustand';

import { dropSteps } from '@/core/cache/dropAccount';

/** What a creator has filled in and not yet sent. It never leaves the phone's memory before that. */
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
