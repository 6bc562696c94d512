import type { wideSteps as en } from '../../en/nicheA/wideSteps';
import { grouped } from '../../grouped';

export const wideSteps: typeof en = (name, lastMeta, freeMinutes) => [
  {
    title: 'चैट शुरू करें',
    meta: freeMinutes
      ? `आप क्रेडिट से भरते हैं; पहले ${grouped(freeMinutes)} मिनट मुफ़्त हैं`
      : 'आप हर मिनट अपने क्रेडिट से भरते हैं',
  },
  { title: `${name || 'वे'} पहले आपके सवाल देखते हैं`, meta: 'चैट खुलने से पहले उनके जवाब दें' },
  { title: 'बात करें, फिर कभी भी ख़त्म करें', meta: lastMeta },
];
