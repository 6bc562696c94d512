import { channelNext, clinic as clinicChat } from './chatLines';
import { clinic } from './nicheB/clinic';
import type { nicheB as en } from '../en/nicheB';
import { activity } from './nicheB/activity';
import { forms } from './nicheB/forms';
import { buyRows } from './nicheB/buyRows';
import { ownPlace } from './nicheB/ownPlace';
import { packTop } from './nicheB/packTop';
import { courseShelf } from './nicheB/courseShelf';
import { problems, today } from './nicheB/today';
import type { HindiOf } from '../HindiOf';
import { answer } from './nicheB/answer';
import { batch, cohort } from './nicheB/batch';
import { problemsPage } from './nicheB/problemsPage';
import { manageBatch } from './nicheB/manageBatch';
import { programRate } from './programs/follow';
import { checkinReview, plans } from './programs/manage';
import { prizeSplit, tournamentPage } from './nicheB/tournamentPage';
import { areaNotes } from './nicheB/areaNotes';
import { promptsAndVersions } from './nicheB/promptsAndVersions';

export const nicheB: HindiOf<typeof en> = {
  checkinReview,
  plans,
  programRate,
  manageBatch,
  problemsPage,
  batch,
  cohort,
  answer,
  ...courseShelf,
  ai: {
    pack: { buy: (price) => `${price} में पैक लें` },
    headerWord: {
      ai_tools: 'AI टूल्स',
      arts_crafts: 'आर्ट, क्राफ़्ट और DIY',
      languages: 'भाषाओं',
      other: 'आपकी कम्युनिटी',
    },
    clinic: clinicChat,
    goodToKnow: {
      title: 'काम की बातें',
      prices: 'दाम अक्सर बदलते हैं',
      pricesLine: 'पैसे देने से पहले टूल का अपना पेज देख लें।',
      privacy: 'निजी बातें न लिखें',
      privacyLine: 'पासवर्ड, पहचान के नंबर या दूसरों का डेटा किसी AI टूल में कभी न डालें।',
    },
    topicNote: { word: 'विषय से सब सँभला रहता है।', rest: 'हर टूल का एक विषय अच्छा रहता है।' },
    pickNote: { word: 'जो काम आए, वह बताएँ।', rest: 'वे प्रॉम्प्ट और टूल जो आप ख़ुद चलाते हैं।' },
  },
  channelNext,
  p24a: { moduleEmptyPlanned: (count) => `${count} सोचे हैं · पहला लेसन जोड़ें` },
  filesLocked: (count) =>
    count === 1
      ? 'कोच ने 1 फ़ाइल जोड़ी है। फ़ीस भरते ही यह खुलेगी।'
      : `कोच ने ${count} फ़ाइलें जोड़ी हैं। फ़ीस भरते ही ये खुलेंगी।`,
  activity,
  p25: {
    ...clinic,
    ...forms,
    ...areaNotes,
    activityChoice: 'एक्टिविटी',
    reviewChoice: 'रिव्यू',
    promptsAndVersions,
  },
  packTop,
  ownPlace,
  buyRows,
  today,
  problems,
  tournament: {
    ...tournamentPage,
    prizeSplit,
    mySquad: 'मेरा स्क्वॉड',
    register: 'रजिस्टर करें',
    youreIn: 'आप शामिल हैं',
  },
  mastermind: {
    title: 'मास्टरमाइंड ग्रुप',
    apply: 'आवेदन करें',
    seats: (count) => `${count} सीट`,
    byApplication: 'आवेदन से',
    applications: 'आवेदन',
    formCrumb: (group, community) => (community ? `${group} · ${community}` : group),
    tabNew: (count) => `नए · ${count}`,
    tabDecided: 'फ़ैसला हो चुका',
    noneNew: 'कोई नया आवेदन नहीं',
    noneDecided: 'अभी कोई फ़ैसला नहीं हुआ',
    noneBody: 'आवेदन यहाँ दिखेंगे, हर किसी के जवाब के साथ।',
    acceptNote: ['मंज़ूर करने', ' पर वे तुरंत ग्रुप में आ जाते हैं। ', 'मना करने', ' पर वे 7 दिन बाद फिर आवेदन कर सकते हैं।'],
  },
  course: {
    today: 'आज',
    offTag: (percent) => `${percent}% छूट`,
    wasLine: (was, access) => `पहले ${was} · ${access}`,
    whatYoullLearn: 'आप क्या सीखेंगे',
    previewWord: 'मुफ़्त झलक',
  },
};
