/*
 * Holds Hindi texts for the pages behind the tabs: greetings, feed, message filters, alerts,
 * joining and the team's work list. Counts are inserted without formatting and without plural
 * branches, because the nouns used keep one form. The greeting is the one text that chooses its
 * words by the time of day.
 */
import type { tabPages as en } from '../../en/shell/tabPages';
import type { HindiOf } from '../../HindiOf';

export const tabPages: HindiOf<typeof en> = {
  // Expects an hour on the 24-hour clock.
  greeting: (hour, name) => {
    // The night test runs first so that hours before 4 count as evening, not morning: 2 and 17
    // give "शुभ संध्या", 4 to 11 give "सुप्रभात", and 12 to 16 give "नमस्ते".
    const words = hour < 4 || hour >= 17 ? 'शुभ संध्या' : hour < 12 ? 'सुप्रभात' : 'नमस्ते';
    // An empty or missing name returns the greeting alone, without a dangling comma.
    return name ? `${words}, ${name}` : words;
  },
  welcomeBack: 'आप लौट आए, अच्छा लगा',
  welcomeBackBody: 'आपका अकाउंट नहीं हटेगा। सब कुछ वहीं है जहाँ आपने छोड़ा था।',
  allGroups: (count) => `सभी ${count} ग्रुप`,
  everything: 'सभी',
  unread: 'बिना पढ़े',
  groups: 'ग्रुप',
  writeFirst: 'अभी कोई मैसेज नहीं',
  feedEmpty: 'अभी कोई पोस्ट नहीं',
  feedEmptyBody: 'आपके क्रिएटर अपने चैनल में जो पोस्ट करते हैं, वह यहाँ दिखता है, सबसे नया सबसे ऊपर।',
  older: 'पुरानी पोस्ट',
  readMore: 'आगे पढ़ें',
  // The name precedes the verb, so the label reads as one instruction to open that channel.
  openChannel: (name) => `${name} खोलें`,
  reactions: (count) => `${count} रिएक्शन`,
  photos: (count) => `${count} फ़ोटो`,
  alerts: 'अलर्ट',
  alertsMeta: 'जवाब, रिक्वेस्ट और आपकी कम्युनिटी की ख़बरें',
  alertsEmpty: 'अभी कोई अलर्ट नहीं',
  alertsEmptyBody: 'जवाब, रिक्वेस्ट और आपकी कम्युनिटी की ख़बरें यहाँ दिखेंगी।',
  allRead: 'सब पढ़ा हुआ मानें',
  alertsOff: 'कोई जवाब छूट न जाए',
  alertsOffBody: 'इस फ़ोन पर zelmora के अलर्ट अभी नहीं दिखते।',
  alertsTurnOn: 'चालू करें',
  joinTitle: 'कम्युनिटी से जुड़ें',
  joinMeta: 'किसी के भेजे लिंक या कोड से',
  smaller: 'छोटे अक्षर',
  larger: 'बड़े अक्षर',
  languageFailed: 'भाषा सेव नहीं हुई। फिर कोशिश करें।',
  heldForReview: 'जाँच के लिए रुकी पोस्ट',
  joinRequests: 'जो लोग जुड़ना चाहते हैं',
  openInbox: 'मैसेज जिनका जवाब बाकी है',
  teamOnly: 'इसे सिर्फ़ टीम खोल सकती है',
  teamOnlyBody: 'ये टूल कम्युनिटी चलाने वालों के लिए हैं।',
  studioEmpty: 'आप अभी कोई कम्युनिटी नहीं चलाते',
  studioEmptyBody: 'क्रिएटर या मॉडरेटर के तौर पर आपका काम यहाँ दिखेगा।',
};
