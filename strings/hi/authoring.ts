import type { authoring as en } from '../en/authoring';
import type { HindiOf } from '../HindiOf';

export const authoring: HindiOf<typeof en> = {
  status: { draft: 'ड्राफ़्ट', published: 'प्रकाशित', archived: 'आर्काइव' },
};
