/*
 * Hindi wording for booking a private consultation chat charged by the minute.
 */
import type { tBuy01 as en } from '../../en/convConsult/tBuy01';
import type { HindiOf } from '../../HindiOf';

/**
 * {0} is a person in titleConsult0 but a number in item0Minutes.
 */
export const tBuy01: HindiOf<typeof en> = {
  titleConsult0: '{0} से सलाह',
  subBookBuy: 'बुकिंग और ख़रीद · {0}',
  labelShare: 'शेयर करें',
  purposeTalkTo0: '{0} से निजी चैट में बात करें, मिनट के हिसाब से।',
  mVedicAstrology: 'वैदिक ज्योतिष · {0}',
  tagOnlineNow: 'अभी ऑनलाइन',
  span01: '{0} · {1}',
  sectionHowAConsult: 'सलाह कैसे मिलती है',
  item0Minutes: '{0} मिनट',
};
