import type { niche as en } from '../en/niche';
import type { HindiOf } from '../HindiOf';

export const niche: HindiOf<typeof en> = {
  memberBodyGroups: (name) =>
    name
      ? `${name} किसी भी ग्रुप में जो रेसिपी कार्ड पोस्ट करते हैं, वे यहाँ दिखते हैं, नए पहले।`
      : 'किसी भी ग्रुप में पोस्ट हुए रेसिपी कार्ड यहाँ दिखते हैं, नए पहले।',
};
