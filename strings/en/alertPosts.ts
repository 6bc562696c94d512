const count = (n: number, unit: string) => `${n} ${unit}${n === 1 ? '' : 's'}`;

export const alertPosts = {
  title: 'Alerts',
  titleBy: { job_alert: 'Jobs', market_note: 'Market notes', deal: 'Deals' },
  newAlert: 'New alert',
  newTitle: 'New alert',
  newTitleBy: { job_alert: 'Post a job', market_note: 'New market note', deal: 'Post a deal' },
  purposeStaff: 'Jobs, market notes and deals that members shouldn’t miss',
  purposeBy: {
    job_alert: 'Openings with a link to apply',
    market_note: 'Views on the market, and how they turned out',
    deal: 'Good prices, for as long as they last',
  },
  left: {
    days: (days: number) => count(days, 'day'),
    hours: (hours: number) => count(hours, 'hour'),
    minutes: (minutes: number) => `${minutes} min`,
  },
  views: { bullish: 'Bullish', bearish: 'Bearish', neutral: 'Neutral' },
  horizons: { intraday: 'Intraday', days: 'A few days', weeks: 'A few weeks', long: 'Long term' },
  outcomes: { target_hit: 'Target hit', stop_hit: 'Stop loss hit' },
  exitedAt: (price: string) => `Exited at ${price}`,
  closeNow: 'Close now',
  closeNowMeta: 'It stays in the chat as closed',
  closeTitle: 'Close this alert?',
  closeBody: 'Members see that it’s over. You can’t open it again.',
  notNow: 'Not now',
  addResult: 'Add the result',
  addResultMeta: 'Tell members how it ended',
};
