import { member } from './manageTab/member';
import { translating } from './community/translating';
import { chatStates } from './community/chatStates';
import { muting, reading, topics } from './community/inChat';
import { polls } from './community/polls';
import { groupFeed, membersPane, scheduled, talk } from './community/post';
import { silence } from './community/silence';
import { roles } from './community/roles';
import { locale } from './manageTab/locale';

export const clinic = { composer: 'Ask about your prompt' };

export const channelNext = {
  shareOn: (group: string) => `Share yours in ${group}`,
  ask: 'Ask the creator',
};

export const paidPost = {
  paidPartnership: 'Paid partnership',
  explained: 'A brand gave money or goods for this post.',
  gotIt: 'Got it',
};

/** What every chat reads of larger areas: it opens without the rest of them. */
export const chatLines = {
  chatStates,
  polls,
  groupFeed,
  membersPane,
  post: talk,
  scheduled,
  trust: silence,
  held: { member },
  clinic,
  channelNext,
  paidPost,
  translating,
  muting,
  reading,
  topics,
  roles,
  locale,
};
