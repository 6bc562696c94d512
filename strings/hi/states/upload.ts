import type { upload as en } from '../../en/states/upload';
import type { HindiOf } from '../../HindiOf';

export const upload: HindiOf<typeof en> = {
  tooBigTitle: 'यह फ़ाइल बहुत बड़ी है',
  kindCap: (kind, most, size) => `${kind} ज़्यादा से ज़्यादा ${most} की हो सकती है। यह ${size} की है।`,
  dailyBody: (most, left, kind, size) =>
    `एक दिन में ${most} अपलोड कर सकते हैं, आज ${left} बाकी है। यह ${kind} ${size} की है।`,
  kindWord: { image: 'फ़ोटो', video: 'वीडियो फ़ाइल', audio: 'वॉइस फ़ाइल', file: 'फ़ाइल' },
  pickAnother: 'दूसरी चुनें',
  ok: 'ठीक है',
};
