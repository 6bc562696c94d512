import { perm } from './states/perm';
import { upload } from './states/upload';

export const states = {
  perm,
  upload,
};
