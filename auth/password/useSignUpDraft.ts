import { create } from 'zustand';

interface Draft {
  name: string;
  password: string;
}

interface SignUpDraft extends Draft {
  set: (name: string, password: string) => void;
  /** Hands the draft over and forgets it. Without a password there is nothing to hand over. */
  take: () => Draft | null;
}

/** A name and password that were typed to sign up must not reach an account that signs in instead. */
export const forgetSignUp = () => useSignUpDraft.getState().set('', '');

/** What a person typed to sign up, until the code has proven their phone. In memory only. */
export const useSignUpDraft = create<SignUpDraft>((set, get) => ({
  name: '',
  password: '',
  set: (name, password) => set({ name, password }),
  take: () => {
    const { name, password } = get();
    if (!password) return null;
    set({ name: '', password: '' });
    return { name, password };
  },
}));
