/*
 * Combines the inline Hindi text for the manage home with two insight groups imported from
 * insightDesigns, giving one object shaped like English convStudio.
 */
import type { convStudio as en } from '../en/convStudio';
import type { HindiOf } from '../HindiOf';
import { manageIns01, manageIns06 } from './convStudio/insightDesigns';

export const convStudio: HindiOf<typeof en> = {
  state04: {
    titleManage: 'मैनेज',
    labelSearch: 'टूल खोजें',
    labelCreate: 'बनाएँ',
    purposeMoneyMembersAnd: 'पैसे, मेंबर और आपके सभी टूल।',
    sectionToDo: 'करने के काम',
    sectionTools: 'टूल',
    row1Money: 'पैसे',
    row1MetaEarningsPlansAnd: 'कमाई, प्लान और पेआउट',
  },
  manageIns01,
  manageIns06,
};
