import type { groupPage as en } from '../../en/community/groupPage';
import type { HindiOf } from '../../HindiOf';

export const groupPage: HindiOf<typeof en> = {
  sub: (group, community) => (community ? `${group} · ${community}` : group),
  message: 'मैसेज करें',
  approve: 'मंज़ूर करें',
  remove: 'हटाएँ',
  mute: (name) => `${name} को म्यूट करें`,
  heldWhy: (time, why) => (why ? `${time} · ${why}` : time),
  restrictTitle: (name) => `${name} का पोस्ट करना रोकें?`,
  restrictBody: (community) => `वे ${community} में सब कुछ पढ़ सकेंगे।`,
  restrictFor: { 1: '1 घंटा', 24: '1 दिन', 168: '7 दिन', 720: '30 दिन' },
  restrictCta: 'पोस्ट करना रोकें',
  letPost: 'पोस्ट करने दें',
  liftTitle: (name) => `${name} को फिर से पोस्ट करने दें?`,
  liftBody: 'वे तुरंत पोस्ट और कमेंट कर सकेंगे।',
  liftCta: 'पोस्ट करने दें',
  mutedUntil: (date) => `${date} तक म्यूट`,
  removedMeta: 'हटाए गए',
  mutedEmpty: 'कोई म्यूट नहीं है',
  mutedEmptyBody: 'जिनका पोस्ट करना आप रोकेंगे, वे यहाँ दिखेंगे।',
  removedEmpty: 'किसी को नहीं हटाया गया',
  removedEmptyBody: 'जिन्हें आप हटाएँगे, वे यहाँ दिखेंगे।',
};
