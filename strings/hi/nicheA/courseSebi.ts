import type { courseSebi as en } from '../../en/nicheA/courseSebi';
import type { HindiOf } from '../../HindiOf';

export const courseSebi: HindiOf<typeof en> = {
  registered: (creator, registration) => `${creator} रजिस्टर्ड हैं: ${registration}।`,
  educationOnly: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं।',
};
