import type { discover as en } from '../en/discover';
import type { HindiOf } from '../HindiOf';

export const discover: HindiOf<typeof en> = {
  title: 'कम्युनिटी और क्रिएटर खोजें',
  dismiss: 'इसे हटाएँ',
  joined: 'आप जुड़ गए',
  pending: 'रिक्वेस्ट भेज दी। हाँ होते ही हम बता देंगे।',
};
