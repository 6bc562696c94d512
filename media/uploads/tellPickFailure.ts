/*
 * Shows the shared "pick failed" text as a failure toast in the active locale.
 */
import { activeLocale } from '@/core/locale/activeLocale';
import { showToast } from '@/kit/dialogs/showToast';
import { stringsFor } from '@/strings/stringsFor';

export const tellPickFailure = () =>
  showToast(stringsFor(activeLocale()).common.pickFailed, { tone: 'failed' });
