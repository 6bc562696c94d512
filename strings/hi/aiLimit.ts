import type { aiLimit as en } from '../en/aiLimit';
import type { HindiOf } from '../HindiOf';
import { resetDay } from '../resetDay';
import { months } from './months';

export const creditsBack = (resetsAt: string) => {
  const day = resetDay(resetsAt, months);
  return day ? `${day} को फिर मिलेंगे।` : 'अगले महीने फिर मिलेंगे।';
};

export const aiLimit: HindiOf<typeof en> = {
  usedUp: (resetsAt) => `इस महीने के AI क्रेडिट ख़त्म हो गए। ${creditsBack(resetsAt)}`,
};
