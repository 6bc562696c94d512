import { callsInHindi } from '../calls/callsInHindi';
import { chatInHindi } from '../chat/chatInHindi';
import { communitiesInHindi } from '../communities/communitiesInHindi';
import { creatorsInHindi } from '../creators/creatorsInHindi';
import { offersInHindi } from '../creators/offersInHindi';
import { directInHindi } from '../direct/directInHindi';
import { bookingInHindi } from '../events/bookingInHindi';
import { ticketsInHindi } from '../events/ticketsInHindi';
import { eventToolsInHindi } from '../events/tools/toolsInHindi';
import { eventWritesInHindi } from '../events/writesInHindi';
import { groupsInHindi } from '../groups/groupsInHindi';
import { helpInHindi } from '../help/helpInHindi';
import { learningInHindi } from '../courses/learningInHindi';
import { afterSaleInHindi } from '../market/afterSaleInHindi';
import { checkoutInHindi } from '../market/checkoutInHindi';
import { fulfilmentInHindi } from '../market/fulfilmentInHindi';
import { offerToolsInHindi } from '../market/offerToolsInHindi';
import { productsInHindi } from '../market/productsInHindi';
import { moneyInHindi } from '../money/refusalsInHindi';
import { tournamentsInHindi } from '../tournaments/tournamentsInHindi';
import { signInInHindi } from '../signIn/signInInHindi';
import { socialInHindi } from '../social/socialInHindi';
import { teamInHindi } from '../team/teamInHindi';
import { uploadsInHindi } from '../uploads/uploadsInHindi';
import { verificationInHindi } from '../verification/verificationInHindi';
import { videoInHindi } from '../video/videoInHindi';
import { workInHindi } from '../work/workInHindi';

/** What people read when the platform says no, as they read it in Hindi. */
const hindi = {
  ...tournamentsInHindi,
  ...afterSaleInHindi,
  ...bookingInHindi,
  ...callsInHindi,
  ...chatInHindi,
  ...checkoutInHindi,
  ...communitiesInHindi,
  ...creatorsInHindi,
  ...directInHindi,
  ...eventToolsInHindi,
  ...eventWritesInHindi,
  ...fulfilmentInHindi,
  ...groupsInHindi,
  ...helpInHindi,
  ...learningInHindi,
  ...moneyInHindi,
  ...offersInHindi,
  ...offerToolsInHindi,
  ...productsInHindi,
  ...signInInHindi,
  ...socialInHindi,
  ...teamInHindi,
  ...ticketsInHindi,
  ...uploadsInHindi,
  ...verificationInHindi,
  ...videoInHindi,
  ...workInHindi,
  'A name can’t contain “zelmora”': 'नाम में “zelmora” नहीं हो सकता',
  'A name can’t contain a phone number or a link': 'नाम में फ़ोन नंबर या लिंक नहीं हो सकता',
  'Add your phone number first': 'पहले अपना फ़ोन नंबर जोड़ें',
  'Answer the question first': 'पहले सवाल का जवाब दें',
  'File not found': 'फ़ाइल नहीं मिली',
  'Join the group to read it': 'पढ़ने के लिए ग्रुप से जुड़ें',
  'Only members can see this': 'इसे सिर्फ़ सदस्य देख सकते हैं',
  'Only the author can delete this': 'इसे सिर्फ़ लिखने वाला हटा सकता है',
  'Only the creator and the team post here': 'यहाँ सिर्फ़ क्रिएटर और टीम पोस्ट करते हैं',
  'Only the creator can do this': 'यह सिर्फ़ क्रिएटर कर सकते हैं',
  'Only the creator can see this': 'इसे सिर्फ़ क्रिएटर देख सकते हैं',
  'Only the person who asked can mark this fix': 'इस हल पर निशान सिर्फ़ पूछने वाले लगा सकते हैं',
  'Only the team can see this': 'इसे सिर्फ़ टीम देख सकती है',
  'Something has to be finished first': 'पहले कुछ काम पूरे करने हैं',
  'Sign in again': 'फिर से साइन इन करें',
  'Some fields are not valid': 'कुछ जगहें ठीक नहीं भरी हैं',
  'Something went wrong': 'कुछ गड़बड़ हो गई',
  'The request is not valid JSON': 'यह रिक्वेस्ट पढ़ी नहीं जा सकी',
  'The room is not open to you': 'रूम अभी आपके लिए खुला नहीं है',
  'There are no words to answer': 'जवाब देने के लिए कोई लिखा मैसेज नहीं है',
  'There is no such page': 'ऐसा कोई पेज नहीं है',
  'There is no such picture': 'ऐसी कोई तस्वीर नहीं है',
  'There is no such size': 'ऐसा कोई साइज़ नहीं है',
  'These tokens were replaced': 'फिर से साइन इन करें',
  'This channel is not open to you': 'यह चैनल आपके लिए खुला नहीं है',
  'This community does not exist': 'यह कम्युनिटी नहीं मिली',
  'This device is signed out already': 'इस डिवाइस पर आप पहले से साइन आउट हैं',
  'This is not an email address': 'यह ईमेल पता सही नहीं है',
  'This community is suspended': 'यह कम्युनिटी अभी बंद है',
  'This group does not exist': 'यह ग्रुप नहीं मिला',
  'This group is archived': 'यह ग्रुप आर्काइव हो चुका है',
  'This group is full': 'यह ग्रुप भर चुका है',
  'This is no longer there': 'यह अब यहाँ नहीं है',
  'This is too large': 'यह बहुत बड़ा है',
  'This message is no longer there': 'यह मैसेज अब यहाँ नहीं है',
  'This person has no account': 'इनका कोई अकाउंट नहीं है',
  'This person is not a member': 'ये सदस्य नहीं हैं',
  'This session has ended': 'यह सेशन ख़त्म हो गया',
  'This token has expired': 'फिर से साइन इन करें',
  'You can no longer read this message': 'यह मैसेज अब आप नहीं पढ़ सकते',
  'You are verified': 'आपका वेरिफ़िकेशन हो गया',
  'You cannot join this community': 'आप इस कम्युनिटी से नहीं जुड़ सकते',
  'You do not have enough credits': 'आपके पास काफ़ी क्रेडिट नहीं हैं',
  'Your role does not allow this': 'आपके रोल में इसकी इजाज़त नहीं है',
};

/** An English text that has its Hindi here: refusals and alerts take no others. */
export type Said = keyof typeof hindi;

export const inHindi = (text: string) => (Object.hasOwn(hindi, text) ? hindi[text as Said] : text);
