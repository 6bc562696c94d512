import type { sebiNote as en } from '../en/sebiNote';
import type { HindiOf } from '../HindiOf';

export const sebiNote: HindiOf<typeof en> = {
  registered: (creator, registration) => `${creator} रजिस्टर्ड हैं: ${registration}।`,
  educationOnly: 'सिर्फ़ पढ़ाई के लिए, निवेश की सलाह नहीं।',
};
