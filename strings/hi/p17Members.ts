import type { p17Members as en } from '../en/p17Members';
import { roles } from './community/roles';
import type { HindiOf } from '../HindiOf';

export const p17Members: HindiOf<typeof en> = {
  roll: {
    team: 'टीम',
    explainTeam: 'आपके साथ कम्युनिटी चलाने वाले लोग और उनके रोल।',
    role: roles,
  },
  select: {
    start: 'चुनें',
    cancel: 'रहने दें',
    hint: 'सदस्य चुनने के लिए उन पर टैप करें। आप और मालिक नहीं चुने जा सकते।',
    picked: (count) => `${count} सदस्य चुने`,
    remove: (count) => `${count} हटाएँ`,
    title: (count) => (count === 1 ? '1 सदस्य हटाएँ?' : `सभी ${count} हटाएँ?`),
    body: (community) =>
      `वे ${community} और उसके ग्रुप छोड़ देंगे, और हम उन्हें बता देंगे। पेड प्लान रिन्यू नहीं होंगे। जो वे चुका चुके हैं, वह वापस नहीं होगा।`,
    reason: 'वजह (चाहें तो)',
    reasonHint: 'यह आपके लॉग में रहती है। उन्हें नहीं भेजी जाती।',
    yes: (count) => (count === 1 ? '1 सदस्य हटाएँ' : `सभी ${count} हटाएँ`),
    keep: 'रहने दें',
    removed: (count) => `${count} सदस्य हटाए गए।`,
    skipped: (count, reasons) => (reasons ? `${count} छोड़े गए: ${reasons}।` : `${count} छोड़े गए।`),
    why: {
      owner: (count) => (count === 1 ? 'मालिक' : `${count} मालिक`),
      not_present: (count) => `${count} पहले ही जा चुके`,
      not_found: (count) => `${count} यहाँ नहीं मिले`,
    },
  },
  sheet: {
    joinAnswer: 'जुड़ने के सवाल का जवाब',
    quoted: (answer) => `“${answer}”`,
    answerMeta: (group, date) => `${group} · ${date}`,
  },
  requests: {
    all: 'सभी',
    meta: (group, tenure, strikes) => `${group} · ${tenure} · ${strikes}`,
    tenure: {
      today: 'आज जुड़े',
      days: (count) => `${count} दिन से`,
      weeks: (count) => `${count} हफ़्ते से`,
      months: (count) => `${count} महीने से`,
      years: (count) => `${count} साल से`,
    },
    strikes: (count) => (count === 1 ? '1 स्ट्राइक' : `${count} स्ट्राइक`),
    askCall: 'कॉल के लिए पूछें',
    callAsked: (date) => `कॉल माँगी · ${date}`,
  },
};
