/*
 * Hindi wording for two group feeds: a channel with scheduled posts and an open chat that has no
 * posts yet.
 */
import type { convGroupFeed as en } from '../en/convGroupFeed';
import type { HindiOf } from '../HindiOf';

/**
 * The scheduling note says posts go out by themselves even with the phone off, which holds only if
 * sending does not depend on the device.
 */
export const convGroupFeed: HindiOf<typeof en> = {
  comm25: {
    subChannel0: 'चैनल · {0}',
    labelMoreOptions: 'और विकल्प',
    sectionOnlyYouSee: 'बाद में जाने वाली',
    noteTitleScheduled: 'समय तय है।',
    notePostsGoOut: 'पोस्ट अपने आप चली जाती हैं, फ़ोन बंद हो तब भी।',
    labelAdd: 'कुछ जोड़ें',
    fieldPostToThe: 'चैनल में पोस्ट करें',
    labelSchedule: 'बाद में भेजें',
  },
  comm42: {
    subEveryoneChats: 'सब चैट करते हैं · {0}',
    labelMoreOptions: 'और विकल्प',
    hAboutThisGroup: 'इस ग्रुप के बारे में',
    emptyTitleNoPostsYet: 'अभी कोई पोस्ट नहीं',
    emptyBodyBeTheFirst: 'सबसे पहले नमस्ते आप कहें।',
    fieldWriteTheFirst: 'पहला मैसेज लिखें',
    labelAdd: 'कुछ जोड़ें',
    labelVoice: 'वॉइस नोट रिकॉर्ड करें',
  },
};
