import { create } from 'zustand';

import { NO_PHONE, type PhoneParts } from './phoneParts';

/** The number that was typed to sign in, for whoever then finds that the password is forgotten. In memory only. */
export const useTypedPhone = create<PhoneParts>(() => NO_PHONE);
