import type { deletionScheduled as en } from '../en/deletionScheduled';
import type { HindiOf } from '../HindiOf';

export const deletionScheduled: HindiOf<typeof en> = {
  inline: 'यह अकाउंट हटने वाला है। इसे रोकने का तरीका देखें।',
};
