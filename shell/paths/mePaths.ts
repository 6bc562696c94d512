import { beginningWith, exactly } from './pathForms';

const root = exactly(`
  /purchases /saved /credits /subscriptions /my-communities /whats-on/plan /growth/my-page /profile
  /growth/page-preview`);
const rowArea = beginningWith('/purchases /invoices/ /credits /referrals /subscriptions');
const row = exactly('/saved /my-communities /whats-on/plan /growth/my-page /profile /growth/page-preview');

/** Pages of the account area, its first level and what its rows open. */
export const isMeRoot = (path: string) => root.test(path);
export const isMeRow = (path: string) => rowArea.test(path) || row.test(path);
