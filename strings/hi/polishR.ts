import type { polishR as en } from '../en/polishR';
import type { HindiOf } from '../HindiOf';

export const polishR: HindiOf<typeof en> = {
  batchesPurpose: (name) => `${name} के साथ हर हफ़्ते मिलने वाले ग्रुप में सीखें।`,
};
