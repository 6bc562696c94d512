import { creatorRecord } from './community/creatorRecord';

export const community = {
  creatorRecord,
};
