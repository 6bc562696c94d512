import type { batches as en } from '../en/batches';
import type { HindiOf } from '../HindiOf';

export const batches: HindiOf<typeof en> = {
  hubLine: (count) => `${count} बैच`,
  hubLineMine: (name) => `आप ${name} में हैं`,
  hubEmptyCreator: 'अपना पहला बैच शुरू करें',
  dayShort: { MO: 'सोम', TU: 'मंगल', WE: 'बुध', TH: 'गुरु', FR: 'शुक्र', SA: 'शनि', SU: 'रवि' },
  everyDay: 'रोज़',
};
