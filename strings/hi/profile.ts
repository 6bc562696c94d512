import type { profile as en } from '../en/profile';
import type { HindiOf } from '../HindiOf';

export const profile: HindiOf<typeof en> = {
  pictureStalled: 'फ़ोटो बीच में अटक गई। अपना इंटरनेट देखें और फिर से कोशिश करें।',
};
