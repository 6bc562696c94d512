import type { me as en } from '../en/me';
import type { HindiOf } from '../HindiOf';

export const me: HindiOf<typeof en> = {
  editProfile: 'प्रोफ़ाइल बदलें',
};
