import { perm } from './states/perm';
import { upload } from './states/upload';
import { toast } from './states/toast';

export const states = {
  perm,
  upload,
  toast,
};
