/*
 * Hindi text for a language card's actions, its header labels and the community tabs, all in the
 * single commLang01 group.
 */
import type { convTodayCards as en } from '../en/convTodayCards';
import type { HindiOf } from '../HindiOf';

export const convTodayCards: HindiOf<typeof en> = {
  commLang01: {
    actionHearIt: 'सुनें',
    actionUseItIn: 'वाक्य में इस्तेमाल करें',
    labelBack: 'वापस',
    labelSearch: 'खोजें',
    labelShare: 'शेयर करें',
    tabChats: 'चैट',
    tabBookBuy: 'बुकिंग और ख़रीद',
    tabReels: 'रील्स',
    tabAbout: 'परिचय',
  },
};
