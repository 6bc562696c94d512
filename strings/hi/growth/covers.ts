import type { covers as en } from '../../en/growth/covers';
import type { HindiOf } from '../../HindiOf';

export const covers: HindiOf<typeof en> = {
  purpose: 'कम्युनिटी के सबसे ऊपर की चौड़ी तस्वीर।',
  photo: 'फ़ोटो चुनें',
  current: 'आपका कवर',
  earlier: 'पिछला कवर',
  styles: { saffron: 'केसरिया', night: 'रात', diya: 'दीया' },
  inUse: 'लगा हुआ है',
  use: 'लगाएँ',
  applyNamed: (name) => `${name} लगाएँ`,
  changed: 'आपकी कम्युनिटी का नया कवर लग गया',
};
