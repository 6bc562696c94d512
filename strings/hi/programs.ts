import type { programs as en } from '../en/programs';
import type { HindiOf } from '../HindiOf';
import { follow } from './programs/follow';
import { manage } from './programs/manage';

export const programs: HindiOf<typeof en> = {
  ...manage,
  ...follow,
  photoSlots: { front: 'सामने से', side: 'बगल से', back: 'पीछे से' },
  openPhoto: 'फ़ोटो खोलें',
  closePhoto: 'बंद करें',
  ok: 'ठीक है',
  tickFailed: 'यह टिक सेव नहीं हुआ। फिर से कोशिश करें।',
  title: 'प्रोग्राम',
  weekdayShort: ['रवि', 'सोम', 'मंगल', 'बुध', 'गुरु', 'शुक्र', 'शनि'],
};
