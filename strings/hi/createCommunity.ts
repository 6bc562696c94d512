/*
 * Hindi text for starting a community by choosing a name, web address and topic.
 */
import type { createCommunity as en } from '../en/createCommunity';
import type { HindiOf } from '../HindiOf';

/**
 * The handle hint spells out the limits, 3 to 30 characters, so it must change whenever the
 * accepted format does.
 */
export const createCommunity: HindiOf<typeof en> = {
  title: 'अपनी कम्युनिटी शुरू करें',
  accent: 'कम्युनिटी',
  purpose: 'नाम और विषय चुनें। वेब पता हम नाम से सुझा देंगे।',
  name: 'नाम',
  namePlaceholder: 'संडे स्केचर्स',
  handle: 'वेब पता',
  handleHint: '3 से 30 छोटे अंग्रेज़ी अक्षर, नंबर या _',
  handleTaken: 'यह पता किसी और का है। कोई दूसरा आज़माएँ।',
  topic: 'यह किस बारे में है?',
  create: 'कम्युनिटी बनाएँ',
  needs: 'नाम, पता और विषय चुनें',
  later: 'अभी नहीं',
  created: (name) => `${name} अब खुली है`,
};
