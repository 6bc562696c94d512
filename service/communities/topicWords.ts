import type { NicheKey } from '@/contract/niche';

/** What people type who look for a topic, in both languages. Hindi in English letters is heard. */
export const TOPIC_WORDS: Record<NicheKey, string> = {
  trading_finance:
    'trading finance money invest savings share stock market tax ट्रेडिंग पैसा निवेश बचत शेयर मार्केट बाज़ार टैक्स',
  exam_prep: 'exam preparation study tuition maths board upsc ssc neet jee परीक्षा तैयारी पढ़ाई ट्यूशन गणित बोर्ड',
  fitness: 'fitness gym running workout exercise weight loss फ़िटनेस जिम दौड़ कसरत वज़न',
  careers: 'career jobs work internship interview resume करियर नौकरी जॉब इंटर्नशिप इंटरव्यू',
  wellness: 'wellness yoga meditation mental health anxiety वेलनेस योग ध्यान तनाव',
  cooking: 'food cooking recipe kitchen baking खाना कुकिंग रेसिपी पकाना रसोई',
  travel: 'travel trip tour trek घूमना यात्रा ट्रिप सफ़र ट्रेक',
  lifestyle_fashion: 'fashion style clothes saree jewellery फ़ैशन स्टाइल कपड़े साड़ी गहने ज्वेलरी',
  gadgets_tech: 'technology gadgets mobile phone laptop टेक गैजेट मोबाइल फ़ोन लैपटॉप',
  spiritual_astrology: 'astrology horoscope spiritual tarot devotional ज्योतिष राशिफल कुंडली भक्ति भजन पूजा टैरो',
  music_dance: 'music dance singing guitar संगीत गाना डांस नाच गिटार',
  languages: 'language spoken english speaking भाषा अंग्रेज़ी इंग्लिश',
  coding_skills: 'coding programming computer python कोडिंग प्रोग्रामिंग कंप्यूटर',
  parenting_kids: 'parenting children kids baby पेरेंटिंग बच्चे शिशु',
  beauty: 'beauty skin hair makeup ब्यूटी त्वचा बाल मेकअप',
  arts_crafts: 'arts crafts drawing painting pottery handmade आर्ट क्राफ़्ट ड्रॉइंग पेंटिंग',
  business: 'business startup marketing बिज़नेस व्यापार कारोबार',
  gaming: 'gaming games esports गेमिंग गेम',
  sports: 'sports cricket football badminton खेल क्रिकेट फ़ुटबॉल',
  health_nutrition: 'nutrition diet health weight loss डाइट सेहत पोषण वज़न',
  ai_tools: 'ai tools prompts chatgpt एआई',
  other: '',
};
