/*
 * Gathers five separately kept texts into one object; saveOffline sits a level deeper, under form.
 */
import { perm } from './states/perm';
import { upload } from './states/upload';
import { toast } from './states/toast';
import { toDo } from './states/toDo';
import { saveOffline } from './states/saveOffline';

export const states = {
  perm,
  upload,
  toast,
  toDo,
  form: { saveOffline },
};
