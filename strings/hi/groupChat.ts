import type { groupChat as en } from '../en/groupChat';
import { below } from './feed/writing';
import type { HindiOf } from '../HindiOf';
import { archivedNote } from './groupSettings/archivedNote';

export const groupChat: HindiOf<typeof en> = {
  search: 'इस चैट में खोजें',
  closeSearch: 'खोज बंद करें',
  nothingFound: 'कुछ नहीं मिला',
  nothingFoundBody: 'कोई दूसरा या छोटा शब्द लिखकर देखें।',
  ...below,
  checkTitle: 'भेजने से पहले देख लें',
  checkBody: 'ये शब्द यहाँ शायद ठीक न लगें।',
  sendAnyway: 'ऐसे ही भेजें',
  changeIt: 'बदलें',
  editTitle: 'पोस्ट बदलें',
  save: 'सेव करें',
  dropTitle: 'यह पोस्ट रद्द करें?',
  dropBody: 'इसका लिखा हुआ भी मिट जाएगा। किसी और समय भेजना हो, तो पहले उसे कॉपी कर लें।',
  dropIt: 'पोस्ट रद्द करें',
  keepIt: 'रहने दें',
  topicEmpty: 'यहाँ अभी कुछ नहीं है',
  topicEmptyBody: 'इस विषय की पोस्ट यहाँ दिखेंगी।',
  photosGo: (group) => `अपनी फ़ोटो ${group} में शेयर करें।`,
  channelEmpty: 'अभी कोई पोस्ट नहीं',
  channelEmptyBody: (name) => `${name || 'क्रिएटर'} की पोस्ट यहाँ दिखेंगी।`,
  teamOnly: (name) => `यहाँ पोस्ट सिर्फ़ ${name} और टीम की होती हैं।`,
  alerts: 'अलर्ट',
  alertsOff: 'म्यूट है',
  unmuted: 'अलर्ट फिर से चालू हैं',
  muted: 'म्यूट कर दिया',
  happening: 'यहाँ क्या चल रहा है',
  pinnedTitle: 'पिन की गई पोस्ट',
  pinnedEmpty: 'अभी कुछ पिन नहीं है',
  pinnedEmptyBody: 'जो पोस्ट ज़्यादा दिन काम आएँ, वे यहाँ रहती हैं।',
  showInChat: 'चैट में देखें',
  unpinned: 'पिन हटा दिया',
  archivedNote,
};
