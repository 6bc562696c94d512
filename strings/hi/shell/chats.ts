/*
 * Holds the Hindi wording for the message list and for the wide chat layout, as two objects typed
 * against their English counterparts. Fixed phrases are plain strings; phrases that carry a value
 * are functions returning the finished sentence.
 */
import type { chats as enChats, wideChats as enWide } from '../../en/shell/chats';
import type { HindiOf } from '../../HindiOf';

export const chats: HindiOf<typeof enChats> = {
  title: 'मैसेज',
  you: 'आप:',
  team: 'टीम:',
  // The author's name goes in as passed, followed by a colon, in the same form as the fixed
  // prefixes for the reader and the team.
  said: (author) => `${author}:`,
  sending: 'भेज रहे हैं…',
  noMatch: 'यहाँ ऐसा कुछ नहीं मिला।',
  channelPrefix: 'चैनल',
  aiDrafts: 'जवाब, आपके देखने के लिए',
  // One wording serves every count, because the word for member has the same form after 1 as after
  // 5.
  aiDraftsReady: (count) => `${count} मेंबर को आपके जवाब का इंतज़ार है`,
  aiDraftsMeta: 'AI ने लिखे हैं। आपके कहे बिना कुछ नहीं जाएगा।',
  tip: {
    gotIt: 'समझ गए',
    s1: 'ग्रुप चैट',
    s1m: 'ग्रुप में सब इसे पढ़ सकते हैं।',
    s2: 'क्रिएटर को मैसेज करें',
    s2m: 'इसे सिर्फ़ क्रिएटर और उनकी टीम पढ़ती है।',
    s3: 'आपका नंबर निजी रहता है',
    s3m: 'दूसरे मेंबर इसे कभी नहीं देखते।',
  },
};

export const wideChats: HindiOf<typeof enWide> = {
  pick: 'कोई चैट चुनें',
  pickWeb: 'चैट चुनें, यहीं खुल जाएगी',
  // The argument stands in front of a possessive, so it has to read as a name or a list of names,
  // not as a number.
  pickBody: (communities) => `${communities} के ग्रुप और मैसेज यहाँ खुलेंगे।`,
  pickWebBody: 'आपकी चैट बाईं तरफ़ हैं। किसी क्रिएटर को भी लिख सकते हैं।',
  messageCreator: 'क्रिएटर को मैसेज करें',
  messageCreatorSub: 'चुनें किसे लिखना है।',
  messageCreatorNone: 'पहले किसी कम्युनिटी से जुड़ें, फिर उसके क्रिएटर को लिख सकते हैं।',
  // The name opens the sentence and the verb form is fixed, so it does not adapt to the name's
  // gender.
  failed: (name) => `${name} नहीं खुला`,
  failedBody: 'आपके मैसेज सुरक्षित हैं। थोड़ी देर में फिर से कोशिश करें।',
  tryAgain: 'फिर से कोशिश करें',
  offlineThread: 'आप ऑफ़लाइन हैं। पुराने मैसेज ऑनलाइन होते ही आ जाएँगे।',
  tryNow: 'अभी देखें',
  popular: 'लोकप्रिय कम्युनिटी',
  popularPurpose: 'जहाँ आप जैसे लोग रोज़ बात करते हैं।',
};
