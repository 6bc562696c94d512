/**
 * The badge for something that is live, written in capitals.
 */
export const hubV7CB = {
  liveNow: 'LIVE NOW',
};
