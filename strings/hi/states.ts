/*
 * Gathers Hindi texts for permissions, uploads, toasts and unsaved forms from the modules under
 * states/.
 */
import type { states as en } from '../en/states';
import { perm } from './states/perm';
import { upload } from './states/upload';
import type { HindiOf } from '../HindiOf';
import { toast } from './states/toast';
import { toDo } from './states/toDo';
import { saveOffline } from './states/saveOffline';

/**
 * The offline message sits one level deeper, under form, unlike the other sections.
 */
export const states: HindiOf<typeof en> = {
  perm,
  upload,
  toast,
  toDo,
  form: { saveOffline },
};
