/*
 * Holds a set of Hindi tab labels, separate from the shell's own tabs object.
 */
import type { tabs as en } from '../en/tabs';
import type { HindiOf } from '../HindiOf';

export const tabs: HindiOf<typeof en> = {
  hub: 'हब',
  activity: 'अलर्ट',
  courses: 'कोर्स',
  market: 'दुकान',
  me: 'मैं',
  profile: 'क्रिएटर',
};
