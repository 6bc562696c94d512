import type { officer as en } from '../en/officer';
import type { HindiOf } from '../HindiOf';

export const officer: HindiOf<typeof en> = {
  noMail: 'मेल ऐप नहीं मिला। पता कॉपी कर दिया है।',
  lostNumber: (address) => `यह नंबर अब आपके पास नहीं है? ${address} पर लिखें`,
};
