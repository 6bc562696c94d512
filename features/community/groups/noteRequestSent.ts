import { activeLocale } from '@/core/locale/activeLocale';
import { showToast } from '@/kit/dialogs/showToast';
import { stringsFor } from '@/strings/stringsFor';

/** Says that a request to join waits for its answer. The group's row goes on saying so. */
export function noteRequestSent() {
  const { requestSent, requestSentLine } = stringsFor(activeLocale()).community.chats;
  showToast(requestSent, { icon: 'check', tone: 'done', sub: requestSentLine });
}
