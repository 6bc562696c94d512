import type { google as en } from '../en/google';
import type { HindiOf } from '../HindiOf';

export const google: HindiOf<typeof en> = {
  continue: 'Google से आगे बढ़ें',
  orPhone: 'या अपना फ़ोन नंबर डालें',
  unavailable: 'इस फ़ोन पर Google से साइन-इन नहीं चलता। अपना फ़ोन नंबर डालें।',
  failed: 'Google से साइन-इन नहीं हुआ। फिर से कोशिश करें, या अपना फ़ोन नंबर डालें।',
  inAppTitle: 'यह पेज अपने ब्राउज़र में खोलें',
  inAppBody: 'Google किसी दूसरे ऐप के अंदर से साइन इन नहीं करने देता।',
  inAppBodyIos: 'Google किसी दूसरे ऐप के अंदर से साइन इन नहीं करने देता। लिंक कॉपी करके Safari में खोलें।',
  openInChrome: 'Chrome में खोलें',
  copyLink: 'लिंक कॉपी करें',
  linkCopied: 'लिंक कॉपी हो गया',
};
