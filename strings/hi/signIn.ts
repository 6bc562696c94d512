import type { signIn as en } from '../en/signIn';
import type { HindiOf } from '../HindiOf';

export const signIn: HindiOf<typeof en> = {
  title: 'साइन इन करें',
  phone: 'फ़ोन नंबर',
  password: 'पासवर्ड',
  go: 'साइन इन करें',
};
