/*
 * Holds the Hindi texts that ask for camera, microphone and photo access and explain how to
 * restore it once refused. Words such as Settings, Permissions and Camera stay in English letters
 * inside the Hindi steps. The numbered camera steps are separate keys that only make sense in
 * sequence.
 */
import type { perm as en } from '../../en/states/perm';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

/**
 * Each permission has its own group, and the wording for access that is off lives beside the
 * wording that asks for it, so a change to what the app uses a device for touches both.
 */
export const perm: HindiOf<typeof en> = {
  notNow: 'अभी नहीं',
  continue: 'आगे बढ़ें',
  openSettings: 'Settings खोलें',
  camera: {
    title: 'कैमरा इस्तेमाल करें',
    body: 'फ़ोटो और वीडियो लें, और QR कोड स्कैन करें।',
    seeFirst: 'पहले आप देखते हैं',
    seeFirstMeta: 'आपके भेजे बिना कुछ नहीं जाता',
    never: 'अपने आप कभी नहीं',
    neverMeta: 'कैमरा तभी चालू होता है जब आप उसे चलाएँ',
    offPage: 'कैमरा बंद है',
    offTitle: 'कैमरा चालू करें',
    offBody: 'जब तक आप फ़ोन की Settings में इजाज़त न दें, zelmora इसे नहीं चला सकता।',
    step1: 'Settings खोलें',
    step1Meta: 'नीचे का बटन सीधे वहीं ले जाएगा',
    step2: 'Permissions पर टैप करें, फिर Camera पर',
    step2Meta: 'ऐप चलाते समय इजाज़त दें',
    step3: 'यहाँ लौट आएँ',
    step3Meta: 'आपका काम यहीं मिलेगा',
    pickPhoto: 'फ़ोटो चुनें',
  },
  mic: {
    title: 'माइक इस्तेमाल करें',
    body: 'वॉइस नोट रिकॉर्ड करें और कॉल में बात करें। माइक तभी चालू होता है जब आप उसे चलाएँ।',
    offTitle: 'माइक बंद है',
    offMeta: 'वॉइस नोट के लिए Settings में इजाज़त दें।',
  },
  save: {
    title: 'तस्वीर सेव नहीं हुई',
    body: 'zelmora को आपकी फ़ोटो में जोड़ने की इजाज़त नहीं है। Settings में इजाज़त दें।',
    shareInstead: 'इसकी जगह शेयर करें',
  },
  photos: {
    title: 'फ़ोटो',
    // Takes the raw total and formats it here with grouped.
    limited: (total) => `आप ${grouped(total)} फ़ोटो शेयर कर रहे हैं`,
    // Shows the position exactly as passed, so a caller counting from 0 must add 1 to label the
    // first photo as 1.
    photoLabel: (position) => `फ़ोटो ${position}`,
    someShared: 'आप कुछ ही फ़ोटो शेयर कर रहे हैं',
    someSharedMeta: 'और चुनें, वे यहाँ दिखेंगी',
    pickMore: 'और चुनें',
    offNote: 'zelmora वही देखता है जो आप शेयर करें।',
    offTitle: 'फ़ोटो बंद हैं',
    offMeta: 'यहाँ से चुनने के लिए Settings में इजाज़त दें।',
    takePhoto: 'फ़ोटो लें',
  },
};
