import type { moveRun as en } from '../../en/manageTab/moveRun';
import type { HindiOf } from '../../HindiOf';

export const moveRun: HindiOf<typeof en> = {
  csvTitle: 'किसने पहले ही पेमेंट किया है?',
  csvPurpose: 'उनके फ़ोन नंबर की लिस्ट भेजें। इनमें से किसी नंबर से जुड़ने वाले बिना रिक्वेस्ट के तुरंत अंदर आ जाते हैं।',
  csvCounts: 'उनके फ़ोन नंबर की लिस्ट भेजें, और देखें कि कितने लोग आ चुके हैं।',
  csvTill:
    'लिस्ट में “Paid till” कॉलम हो, तो आपका पेड ग्रुप उस दिन तक उनके लिए खुला रहता है। उसके बिना पेड ग्रुप सबसे पेमेंट माँगते हैं।',
  csvTeam: 'पेड ग्रुप सबसे पेमेंट माँगते हैं, जब तक क्रिएटर तारीख़ों वाली लिस्ट न भेजें।',
  noFile: 'अभी कोई फ़ाइल नहीं',
  noFileMeta: 'फ़ोन नंबर और नाम वाली CSV फ़ाइल',
  fileMeta: (count, time) => `${count} ${count === 1 ? 'लाइन' : 'लाइनें'} · ${time}`,
  replace: 'बदलें',
  choose: 'चुनें',
  added: 'लिस्ट में नए',
  updated: 'अपडेट हुए',
  already: 'पहले से यहाँ',
  skipped: (count) => `${count} ${count === 1 ? 'लाइन' : 'लाइनें'} देख लें`,
  line: (line, reason) => `लाइन ${line}: ${reason}`,
  more: (count) => `और ${count} ${count === 1 ? 'लाइन' : 'लाइनें'}`,
  csvOptional: 'इसे छोड़ भी सकते हैं। जुड़ने के लिए किसी का नाम लिस्ट में होना ज़रूरी नहीं।',
};
