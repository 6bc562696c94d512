import type { dm as en } from '../../en/community/dm';
import type { HindiOf } from '../../HindiOf';
import { dmState } from './dmState';

export const dm: HindiOf<typeof en> = {
  state: dmState,
  deleteTitle: 'यह मैसेज हटाएँ?',
  deleteEveryone: 'सबके लिए हटाएँ',
  deleteEveryoneMeta: 'यह अब किसी को नहीं दिखेगा',
  keepIt: 'रहने दें',
};
