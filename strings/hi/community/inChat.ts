import type * as en from '../../en/community/inChat';
import type { HindiOf } from '../../HindiOf';

export const muting: HindiOf<typeof en.muting> = {
  muteFailed: 'अलर्ट नहीं बदल पाए। इंटरनेट देखकर फिर से कोशिश करें।',
  muteShort: 'म्यूट',
  unmuteShort: 'अनम्यूट',
};

export const reading: HindiOf<typeof en.reading> = {
  count: (count) => `${count} ने यहाँ तक पढ़ा`,
};

export const topics: HindiOf<typeof en.topics> = {
  all: 'सभी',
  postIn: (topic) => `${topic} में पोस्ट करें`,
  addTopic: 'विषय',
};
