import type { sebi as en } from '../../en/nicheA/sebi';
import type { HindiOf } from '../../HindiOf';

export const sebi: HindiOf<typeof en> = {
  registered: (creator, registration) => `${creator} रजिस्टर्ड हैं: ${registration}।`,
  educationOnly: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं।',
};
