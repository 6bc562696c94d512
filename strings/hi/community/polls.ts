import type { polls as en } from '../../en/community/polls';
import type { HindiOf } from '../../HindiOf';

export const polls: HindiOf<typeof en> = {
  days: ['रवि', 'सोम', 'मंगल', 'बुध', 'गुरु', 'शुक्र', 'शनि'],
  daysLong: ['रविवार', 'सोमवार', 'मंगलवार', 'बुधवार', 'गुरुवार', 'शुक्रवार', 'शनिवार'],
  at: ' को',
  poll: 'पोल',
  quiz: 'क्विज़',
  pickMany: 'एक या ज़्यादा चुनें',
  closes: (when) => `${when} तक`,
  results: 'नतीजे',
  voteFirst: 'नतीजे देखने के लिए वोट दें।',
  right: 'सही जवाब!',
  wrong: (answer) => `सही जवाब है: ${answer}`,
  closedTitle: 'वोटिंग ख़त्म हो गई',
  closedBody: 'ये आख़िरी नतीजे हैं।',
  answeredTitle: 'आप जवाब दे चुके हैं',
  answeredBody: 'क्विज़ में हर कोई एक ही बार जवाब दे सकता है।',
  ok: 'ठीक है',
};
