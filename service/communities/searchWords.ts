import type { NicheKey } from '@/contract/niche';
import { foldText } from '../frame/foldText';
import { soundsLike } from './soundOf';

/** What people type who look for a topic, in both languages. */
const TOPICS: Record<NicheKey, string> = {
  trading_finance: 'trading finance money shares stocks savings ट्रेडिंग पैसा पैसे शेयर निवेश बचत market मार्केट बाज़ार',
  exam_prep: 'exams study maths tests परीक्षा पढ़ाई गणित तैयारी टेस्ट bank बैंक',
  fitness: 'fitness gym running workout exercise फ़िटनेस जिम दौड़ कसरत',
  careers: 'careers jobs work करियर नौकरी जॉब',
  wellness: 'wellness yoga meditation वेलनेस योग ध्यान',
  cooking: 'food cooking recipes kitchen खाना रेसिपी पकाना रसोई',
  travel: 'travel trips घूमना यात्रा ट्रिप सफ़र',
  lifestyle_fashion: 'fashion style clothes फ़ैशन कपड़े स्टाइल',
  gadgets_tech: 'tech gadgets phones टेक गैजेट मोबाइल',
  other: '',
  spiritual_astrology: 'astrology horoscope stars ज्योतिष राशिफल कुंडली',
  music_dance: 'music dance singing संगीत डांस गाना नाच',
  languages: 'languages english speaking भाषाएँ भाषा अंग्रेज़ी',
  coding_skills: 'coding programming कोडिंग प्रोग्रामिंग',
  parenting_kids: 'parenting children kids पेरेंटिंग बच्चे',
  beauty: 'beauty skin makeup ब्यूटी मेकअप त्वचा',
  arts_crafts: 'arts crafts drawing painting आर्ट क्राफ़्ट पेंटिंग',
  business: 'business startup बिज़नेस कारोबार व्यापार',
  gaming: 'gaming games गेमिंग गेम',
  sports: 'sports cricket खेल क्रिकेट',
  health_nutrition: 'nutrition diet health डाइट सेहत पोषण',
  ai_tools: 'ai tools prompts एआई',
};

const wordsOf = (text: string) => foldText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

interface Searched {
  /** Found by any part of them. */
  names: string[];
  /** Found by how its words begin. */
  description: string | null;
  niche: NicheKey | null;
}

/** Whether a community has every word that somebody typed. */
export function isFound(typed: string, { names, description, niche }: Searched) {
  const name = foldText(names.join(' '));
  const about = wordsOf(`${description ?? ''} ${niche ? TOPICS[niche] : ''}`);
  return wordsOf(typed).every(
    (word) => name.includes(word) || (word.length > 2 && about.some((each) => each.startsWith(word))),
  );
}

/** Shorter words stand in every description. */
const LONG = 6;

/** The same for words that were written by ear: one of them is enough. */
export function isFoundByEar(typed: string, { names, description, niche }: Searched) {
  const called = wordsOf([...names, niche ? TOPICS[niche] : ''].join(' '));
  const about = wordsOf(description ?? '');
  return wordsOf(typed).some((word) =>
    [...called, ...(word.length < LONG ? [] : about)].some((each) => soundsLike(word, each)),
  );
}
