/*
 * Holds the Hindi texts of the app lock screen as fixed strings, with separate messages for a
 * failed unlock and for changed biometrics that call for signing in again.
 */
import type { lock as en } from '../../en/shell/lock';
import type { HindiOf } from '../../HindiOf';

export const lock: HindiOf<typeof en> = {
  title: 'zelmora लॉक है',
  body: 'इसे सिर्फ़ आप खोल सकते हैं।',
  prompt: 'zelmora अनलॉक करें',
  unlock: 'अनलॉक करें',
  failed: 'नहीं हुआ। फिर से कोशिश करें।',
  unavailable: 'इस फ़ोन के फ़िंगरप्रिंट या चेहरे बदल गए हैं। साइन आउट करके फिर से साइन इन करें।',
  signOut: 'साइन आउट करें',
};
