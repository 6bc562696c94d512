export const per = (interval?: string): string =>
  interval === 'month' ? ' a month' : interval === 'quarter' ? ' every 3 months' : interval ? ' a year' : '';
