import type { newLookMe as en } from '../en/newLookMe';
import type { HindiOf } from '../HindiOf';

/** The Hindi sign-in titles set no word apart: an empty accent replaces the English one. */
export const newLookMe: HindiOf<typeof en> = {
  startTitle: 'आपके क्रिएटर। एक बड़ा घर।',
  startAccent: '',
  createAccent: '',
  welcomeAccent: '',
  checkAccent: '',
  resetAccent: '',
};
