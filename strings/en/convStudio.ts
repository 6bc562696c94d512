import { manageIns01, manageIns06 } from './convStudio/insightDesigns';

export const convStudio = {
  state04: {
    titleManage: 'Manage',
    labelSearch: 'Find a tool',
    labelCreate: 'Create',
    purposeMoneyMembersAnd: 'Money, members and all your tools.',
    sectionToDo: 'To do',
    sectionTools: 'Tools',
    row1Money: 'Money',
    row1MetaEarningsPlansAnd: 'Earnings, plans and payouts',
  },
  manageIns01,
  manageIns06,
};
