import type { replies as en } from '../../en/p17Settings/replies';
import type { HindiOf } from '../../HindiOf';

export const replies: HindiOf<typeof en> = {
  first: 'किसी का भी पहला मैसेज',
  firstHelp: 'एक बार जाता है, जब कोई सदस्य आपको पहली बार लिखता है।',
  after: (start, _end) => `${start} के बाद`,
  afterNoHours: 'आपके शांत समय में आया मैसेज',
  afterHelp: 'तब जाता है, जब कोई सदस्य आपके शांत समय में लिखता है।',
  setQuiet: 'पहले सेटिंग में अपना शांत समय चुनें',
  settings: 'सेटिंग',
  add: 'जोड़ें',
  when: 'कब',
  order:
    'एक मैसेज पर एक ही ऑटो जवाब जाता है। उसमें आपका कोई शब्द हो तो वही जवाब जाता है; फिर पहले मैसेज वाला; फिर शांत समय वाला।',
};
