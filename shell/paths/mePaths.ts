import { beginningWith, exactly } from './pathForms';

const root = exactly(`
  /purchases /saved /credits /subscriptions /my-communities /whats-on/plan /growth/my-page /profile
  /growth/page-preview`);
const rowArea = beginningWith('/purchases /invoices/ /credits /referrals /subscriptions');
const row = exactly('/saved /my-communities /whats-on/plan /growth/my-page /profile /growth/page-preview');
const shared = exactly('/growth/share-card /growth/brand-deals');

/** Pages of the account area, its first level and what its rows open. */
export const isMeRoot = (path: string) => root.test(path);
export const isMeRow = (path: string) => rowArea.test(path) || row.test(path);

/** Pages that belong to the account only for those who come from there. */
export const isMeRowFrom = (path: string, from: string) => from === 'me' && shared.test(path);

const isId = (segment: string) => /^(?:\d+|[\da-f]{8}-[\da-f-]{27,})$/i.test(segment);

/** A page about nothing in particular, such as a list. */
export const isMenuRoot = (path: string) => !path.split('/').some(isId);
