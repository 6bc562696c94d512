/**
 * Presents a private consult paid by the minute; span01 is only two gaps and a separator, so both
 * halves come from outside.
 */
export const tBuy01 = {
  titleConsult0: 'Consult {0}',
  subBookBuy: 'Book & buy · {0}',
  labelShare: 'Share',
  purposeTalkTo0: 'Talk to {0} in a private chat, by the minute.',
  mVedicAstrology: 'Vedic astrology · {0}',
  tagOnlineNow: 'Online now',
  span01: '{0} · {1}',
  sectionHowAConsult: 'How a consult works',
  item0Minutes: '{0} minutes',
};
