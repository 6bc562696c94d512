import type { hubKinds as en } from '../../en/offers/hubKinds';
import type { HindiOf } from '../../HindiOf';

export const hubKinds: HindiOf<typeof en> = {
  nextSlots: 'अगले ख़ाली समय',
  askAbout: (topics) => `मुझसे इन पर पूछें: ${topics}`,
  askAnything: 'मुझसे कुछ भी पूछें।',
  pick: (name) => `${name} की पसंद`,
  ad: 'विज्ञापन',
  shopTheLook: 'ख़रीदें',
  percentOff: (percent) => `${percent}% छूट`,
  mayEarn: (name) => `${name} को इससे कमाई हो सकती है`,
};
