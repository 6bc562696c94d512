import { exactly } from '../../../paths/pathForms';

const shared = exactly('/growth/share-card /growth/brand-deals');

/** Pages that belong to the account only for those who come from there. */
export const isMeRowFrom = (path: string, from: string) => from === 'me' && shared.test(path);

const isId = (segment: string) => /^(?:\d+|[\da-f]{8}-[\da-f-]{27,})$/i.test(segment);

/** A page about nothing in particular, such as a list. */
export const isMenuRoot = (path: string) => !path.split('/').some(isId);
