import type { practisePurpose as en } from '../../en/nicheA/practisePurpose';
import { grouped } from '../../grouped';

export const practisePurpose: typeof en = (score, rank) => {
  const start = 'अभ्यास की रैंक नहीं बनती।';
  if (score === null) return `${start} आपका पहला स्कोर वैसा ही रहेगा।`;
  return rank === null
    ? `${start} आपका पहला स्कोर, ${score}, वैसा ही रहेगा।`
    : `${start} आपका पहला स्कोर ${score} और रैंक ${grouped(rank)} वैसे ही रहेंगे।`;
};
