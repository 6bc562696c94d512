import type { dmState as en } from '../../en/community/dmState';
import type { HindiOf } from '../../HindiOf';

export const dmState: HindiOf<typeof en> = {
  leftTitle: (community) => `अब आप ${community || 'इस कम्युनिटी'} में नहीं हैं`,
  leftBody: (name) => `${name} को सिर्फ़ मेंबर लिख सकते हैं।`,
  seeCommunity: 'कम्युनिटी देखें',
  failedTitle: (name) => `${name} के साथ आपकी चैट नहीं खुली`,
  failedBody: 'आपके मैसेज सुरक्षित हैं। इंटरनेट देखकर फिर से कोशिश करें।',
  tryAgain: 'फिर से कोशिश करें',
  blockedTitle: (name) => `आपने ${name} को ब्लॉक किया है`,
  blockedBody: (name) => `यहाँ न ${name} का मैसेज आएगा, न आपका जाएगा।`,
  unblock: 'अनब्लॉक करें',
  mutedTitle: (date) => `आप ${date} को फिर लिख सकेंगे`,
  mutedBody: (community) => `${community} की टीम ने आपको म्यूट किया है। आप अब भी पढ़ सकते हैं।`,
  mutedBodyWhy: (community, strikes, reason) =>
    `${community} की टीम ने आपको${strikes ? ` ${strikes} स्ट्राइक के बाद` : ''} म्यूट किया है: ${reason}`,
  readRules: 'नियम पढ़ें',
  askReview: 'अपील करें',
  paidTitle: 'प्लान वाले मेंबर के लिए',
  paidBody: (name) => `${name} को सिर्फ़ प्लान वाले मेंबर लिख सकते हैं।`,
  whatGives: 'प्लान में क्या है',
  seePlans: 'प्लान देखें',
  groupsTitle: 'पहले किसी ग्रुप से जुड़ें',
  openGroups: 'ग्रुप खोलें',
  offTitle: (name) => `${name} के मैसेज अभी बंद हैं`,
  offBody: 'आप ग्रुप में पूछ सकते हैं, या कॉल बुक कर सकते हैं। ऑर्डर या पैसों के बारे में “मैं” › मदद में लिखें।',
  bookCall: 'कॉल बुक करें',
  usedTitle: 'आज के मुफ़्त मैसेज ख़त्म',
  usedBody: (name, count, reset, priorityOn, hours) =>
    [
      `${name} को दिन में ${count} मुफ़्त मैसेज भेज सकते हैं।`,
      reset && `पहले मैसेज के 24 घंटे बाद, ${reset} से, आप फिर लिख सकेंगे।`,
      priorityOn && `प्रायोरिटी मैसेज का जवाब ${hours} घंटे में आता है, नहीं तो क्रेडिट वापस।`,
    ]
      .filter(Boolean)
      .join(' '),
  waitTomorrow: 'बाद में लिखें',
  sendPriority: (cost) => `${cost} क्रेडिट में पूछें`,
  refundedAuto: 'क्रेडिट वापस',
  refundedLine: (hours, credits) => `· ${hours} घंटे में जवाब नहीं · +${credits}`,
  refunded: 'क्रेडिट लौटाए गए',
  repliedAt: (time) => `· जवाब ${time}`,
  replyByWas: (time, isToday) => `· ${isToday ? 'आज ' : ''}${time} तक देना था`,
  lapsedLead: 'समय निकल गया',
  lapsedBack: (credits, first) => `· ${first} को ${credits} क्रेडिट वापस`,
  lapsedNote: (first, credits, hours) =>
    `${first} को ${hours} घंटे में जवाब नहीं मिला। आप अब भी जवाब दे सकते हैं, पर ${credits} क्रेडिट नहीं ${credits === 1 ? 'मिलेगा' : 'मिलेंगे'}।`,
  waiting: 'इंतज़ार',
  repliesBy: (first, time, day) => `· ${first} का जवाब ${day ? `${day} ` : ''}${time} तक`,
  replyDays: {
    tomorrow: 'कल',
    weekdays: ['रवि', 'सोम', 'मंगल', 'बुध', 'गुरु', 'शुक्र', 'शनि'],
    months: ['जनवरी', 'फ़रवरी', 'मार्च', 'अप्रैल', 'मई', 'जून', 'जुलाई', 'अगस्त', 'सितंबर', 'अक्टूबर', 'नवंबर', 'दिसंबर'],
  },
};
