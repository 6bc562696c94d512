import type { danceBatches as en } from '../../en/nicheA/danceBatches';
import type { HindiOf } from '../../HindiOf';

export const danceBatches: HindiOf<typeof en> = {
  purpose: 'छोटे ग्रुप में सीखें, हर हफ़्ते तय दिनों पर।',
  yours: 'आपके',
  open: (count) => `${count} खुले बैच`,
  youreIn: 'आप शामिल हैं',
  seatsWord: 'सीटें कम हैं।',
  seatsMeaning: ' पट्टी दिखाती है कि कितनी भर गईं।',
  days: { MO: 'सोम', TU: 'मंगल', WE: 'बुध', TH: 'गुरु', FR: 'शुक्र', SA: 'शनि', SU: 'रवि' },
};
