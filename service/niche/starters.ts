import type { LocaleCode } from '@/contract/account';
import type { GroupType } from '@/contract/group';
import type { NicheKey } from '@/contract/niche';

type Starter = { key: string; type: GroupType } & Record<LocaleCode, [name: string, description: string]>;

/** A place for the creator to speak, and one for everybody. */
const EVERYWHERE: Starter[] = [
  {
    key: 'updates',
    type: 'broadcast',
    en: ['Updates', 'News from the creator'],
    hi: ['अपडेट', 'क्रिएटर की ख़बरें'],
  },
  {
    key: 'everyone',
    type: 'public',
    en: ['Everyone', 'Say hello and get to know each other'],
    hi: ['सब लोग', 'नमस्ते कहें और एक-दूसरे को जानें'],
  },
];

const OWN: Partial<Record<NicheKey, Starter>> = {
  exam_prep: {
    key: 'doubts',
    type: 'public',
    en: ['Doubts', 'Ask what you are stuck on'],
    hi: ['डाउट', 'जहाँ अटके हों, पूछें'],
  },
  languages: {
    key: 'word',
    type: 'broadcast',
    en: ['Word of the day', 'One new word every morning'],
    hi: ['आज का शब्द', 'हर सुबह एक नया शब्द'],
  },
  coding_skills: {
    key: 'problems',
    type: 'broadcast',
    en: ['Daily problem', 'One to solve every day'],
    hi: ['आज का सवाल', 'रोज़ एक सवाल हल करें'],
  },
  gaming: {
    key: 'streams',
    type: 'broadcast',
    en: ['Streams', 'Hear when a stream begins'],
    hi: ['स्ट्रीम', 'स्ट्रीम शुरू होते ही जानें'],
  },
  ai_tools: {
    key: 'clinic',
    type: 'public',
    en: ['Prompt clinic', 'Bring a prompt that does not work'],
    hi: ['प्रॉम्प्ट क्लिनिक', 'जो प्रॉम्प्ट न चले, यहाँ लाएँ'],
  },
};

/** The paid group that every niche proposes. */
const INNER_CIRCLE: Starter = {
  key: 'inner_circle',
  type: 'premium',
  en: ['Inner circle', 'Closer to the creator, for those who pay'],
  hi: ['इनर सर्कल', 'पेमेंट करने वालों के लिए, क्रिएटर के और करीब'],
};

const told = (starters: Starter[], language: LocaleCode) =>
  starters.map((starter) => {
    const [name, description] = language === 'hi' ? starter.hi : starter.en;
    return { key: starter.key, type: starter.type, name, description };
  });

/** The free groups that a community begins with, as the app's presets promise them. */
export const startersOf = (niche: NicheKey, language: LocaleCode) =>
  told(EVERYWHERE.concat(OWN[niche] ?? []), language);

/** The same with the paid one, for a community that chooses its niche anew. */
export const allStartersOf = (niche: NicheKey, language: LocaleCode) =>
  told(EVERYWHERE.concat(OWN[niche] ?? [], INNER_CIRCLE), language);
