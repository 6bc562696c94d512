import { member } from './manageTab/member';
import type * as english from '../en/chatLines';
import type { HindiOf } from '../HindiOf';
import { translating } from './community/translating';
import { chatStates } from './community/chatStates';
import { muting, reading, topics } from './community/inChat';
import { polls } from './community/polls';
import { groupFeed, membersPane, scheduled, talk } from './community/post';
import { silence } from './community/silence';
import { roles } from './community/roles';
import { locale } from './manageTab/locale';

export const clinic: HindiOf<typeof english.clinic> = { composer: 'अपने प्रॉम्प्ट के बारे में पूछें' };

export const channelNext: HindiOf<typeof english.channelNext> = {
  shareOn: (group) => `${group} में अपनी फ़ोटो डालें`,
  ask: 'क्रिएटर से पूछें',
};

export const paidPost: HindiOf<typeof english.paidPost> = {
  paidPartnership: 'पेड पार्टनरशिप',
  explained: 'इस पोस्ट के लिए किसी ब्रांड ने पैसे या सामान दिया है।',
  gotIt: 'ठीक है',
};

export const chatLines: HindiOf<typeof english.chatLines> = {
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
