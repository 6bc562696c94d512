/*
 * Fills one shared list with the alerts that people can set, each with its names in English and
 * Hindi, its channels and who is told. The list starts empty and is filled while the module loads,
 * by two calls of tells: first the rows for members, then those for creators and their teams. A
 * row gives only what differs from the usual, which is push alone with nothing forced on. Whoever
 * sends or lists alerts can read a row's right and ask mayOneOf whether a helper may do one of the
 * things it names.
 */
import type { NotificationPreference } from '@/contract/preferences';
import type { StaffPermission } from '@/contract/staff';
import type { Both } from '../frame/words';
import { may } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';

/**
 * The four picked fields have the shape that the contract gives to apps, so a change there reaches
 * every row here. The fields below are added by the service.
 */
export interface NotificationType extends Pick<
  NotificationPreference,
  'type' | 'audience' | 'channels' | 'alwaysOn'
> {
  /**
   * Not unique: "Courses", "Tasks" and "Written reports" each stand once for members and once for
   * creators. Tell rows apart by type, never by label.
   */
  label: Both;
  /**
   * Says which side of the matter the reader is on. "Written reports" tells a member "When yours
   * is ready", and a creator "Reports that you are asked for".
   */
  description: Both;
  /** Who of a team is told, too: those who may do one of these. Without it the creator alone. */
  right?: StaffPermission | StaffPermission[];
  /** What it was called before: choices of that time hold on. */
  before?: string;
}

/** Whether somebody may do one of these in a community. */
export const mayOneOf = (
  community: StoredCommunity,
  personId: string,
  right: NonNullable<NotificationType['right']>,
) => [right].flat().some((each) => may(community, personId, each));

/** Each area has its own: what is not listed here nobody can switch off. */
export const notificationTypes: NotificationType[] = [];

/** One row: its type, its English and Hindi name, and what it tells of. */
function tells(
  audience: NotificationType['audience'],
  rows: [type: string, label: Both, description: Both, more?: Partial<NotificationType>][],
) {
  // The extras are spread last, so they replace a default whole and are not merged with it: a row
  // with only email in its channels would lose push. Rows without extras spread undefined, which
  // adds nothing. The default arrays are new for each row, but the rows that take ABOUT_MONEY
  // share its two arrays, so changing one of these in place would change them all.
  for (const [type, label, description, more] of rows)
    notificationTypes.push({ type, audience, label, description, channels: ['push'], alwaysOn: [], ...more });
}

/**
 * English comes first. Both are plain strings, so the compiler does not notice when they are
 * swapped.
 */
const said = (en: string, hi: string): Both => ({ en, hi });
/** Whoever pays or is paid always has it in writing. */
const ABOUT_MONEY = { channels: ['push', 'email'], alwaysOn: ['email'] };

// None of these rows has a right, since they tell people about their own affairs. Two have been
// renamed and carry their former type in before: a choice made under message.new still counts for
// post.new, as the tests check. Answers to help requests go out by push and email, but without
// ABOUT_MONEY nothing is forced on, so their email can be switched off, unlike that of orders and
// plans. A new type needs its row here, or it has no switch.
tells('member', [
  [
    'dm.reply',
    said('Replies from creators', 'क्रिएटर के जवाब'),
    said('When a creator answers your message', 'जब कोई क्रिएटर आपके मैसेज का जवाब दे'),
  ],
  [
    'comment.reply',
    said('Replies and comments', 'जवाब और कमेंट'),
    said('When somebody in a group answers you', 'जब ग्रुप में कोई आपको जवाब दे'),
  ],
  [
    'post.new',
    said('New posts', 'नई पोस्ट'),
    said('Posts in the groups that you have not muted', 'उन ग्रुप की पोस्ट जिन्हें आपने म्यूट नहीं किया'),
    { before: 'message.new' },
  ],
  [
    'community.reel',
    said('New reels', 'नई रील'),
    said('What your creators film for you', 'आपके क्रिएटर के नए वीडियो'),
  ],
  [
    'community.welcome',
    said('Welcomes', 'स्वागत'),
    said('When you are let into a community, or back', 'जब आपको किसी कम्युनिटी में आने या लौटने दिया जाए'),
  ],
  ['group.approved', said('Groups', 'ग्रुप'), said('Your requests and invites', 'आपकी रिक्वेस्ट और इनवाइट')],
  [
    'moderation.removed',
    said('Your posts and rights', 'आपकी पोस्ट और इजाज़त'),
    said('When the team decides about a post of yours', 'जब टीम आपकी किसी पोस्ट पर फ़ैसला करे'),
  ],
  [
    'order.paid',
    said('Orders and refunds', 'ऑर्डर और रिफ़ंड'),
    said('What you paid, and what comes back', 'आपने जो दिए, और जो वापस आता है'),
    ABOUT_MONEY,
  ],
  [
    'market.back_in_stock',
    said('Back in stock', 'फिर से स्टॉक में'),
    said('Things that you asked to hear about', 'जिन चीज़ों की ख़बर आपने माँगी थी'),
  ],
  [
    'event.changed',
    said('Events', 'इवेंट'),
    said('Changes, reminders and recordings', 'बदलाव, रिमाइंडर और रिकॉर्डिंग'),
  ],
  [
    'booking.changed',
    said('1:1 calls', '1:1 कॉल'),
    said('Your booked calls and their changes', 'आपकी बुक की हुई कॉल और उनके बदलाव'),
  ],
  [
    'help.answered',
    said('Help', 'मदद'),
    said('Answers to your requests', 'आपकी रिक्वेस्ट के जवाब'),
    { channels: ['push', 'email'] },
  ],
  [
    'session.started',
    said('Live sessions', 'लाइव सेशन'),
    said('When one begins in your communities', 'जब आपकी कम्युनिटी में कोई शुरू हो'),
    { before: 'live.started' },
  ],
  [
    'course.closes',
    said('Courses', 'कोर्स'),
    said('When one of yours opens, changes or closes', 'जब आपका कोई कोर्स खुले, बदले या बंद हो'),
  ],
  [
    'batch.class',
    said('Classes', 'क्लास'),
    said('Your place, changed classes and fees', 'आपकी सीट, क्लास के बदलाव और फ़ीस'),
  ],
  ['task.returned', said('Tasks', 'टास्क'), said('When your work was looked at', 'जब आपका काम देख लिया जाए')],
  [
    'test.corrected',
    said('Tests', 'टेस्ट'),
    said(
      'When one that you bought opens or moves, and when your marks change',
      'जब आपका ख़रीदा टेस्ट खुले या उसका समय बदले, और जब आपके अंक बदलें',
    ),
  ],
  ['program.reply', said('Programs', 'प्रोग्राम'), said('Answers of your coach', 'आपके कोच के जवाब')],
  [
    'consult.accepted',
    said('Paid chats', 'पेड चैट'),
    said('When your chat begins, and when it ends', 'आपकी चैट कब शुरू हुई, और कब ख़त्म'),
  ],
  [
    'report.delivered',
    said('Written reports', 'लिखित रिपोर्ट'),
    said('When yours is ready', 'जब आपकी रिपोर्ट तैयार हो'),
  ],
  [
    'work.quoted',
    said('Made to order', 'ऑर्डर पर बने काम'),
    said('Prices, photos and finished work', 'दाम, फ़ोटो और तैयार काम'),
  ],
  [
    'tournament.changed',
    said('Tournaments', 'टूर्नामेंट'),
    said('Changes to those that you entered', 'जिनमें आप खेल रहे हैं, उनके बदलाव'),
  ],
  [
    'challenge.ended',
    said('Challenges', 'चैलेंज'),
    said('When one that you are in ends early', 'जब आपका कोई चैलेंज समय से पहले ख़त्म हो'),
  ],
  [
    'giveaway.drawn',
    said('Giveaways', 'गिवअवे'),
    said('Who has won, and what changes', 'कौन जीता, और क्या बदला'),
  ],
  [
    'subscription.gifted',
    said('Plans', 'प्लान'),
    said('Gifts, and changes to what you pay for', 'गिफ़्ट, और आपके प्लान के बदलाव'),
    ABOUT_MONEY,
  ],
]);

tells('creator', [
  [
    'community.joined',
    said('New members', 'नए सदस्य'),
    said('Who joined your communities', 'आपकी कम्युनिटी से कौन जुड़ा'),
  ],
  [
    'group.request',
    said('Requests to join', 'जुड़ने की रिक्वेस्ट'),
    said('Who waits to be let into a group', 'कौन ग्रुप में आने के इंतज़ार में है'),
    { right: 'members.manage' },
  ],
  [
    'event.refund_asked',
    said('Your events', 'आपके इवेंट'),
    said('Questions, refund requests and ratings', 'सवाल, रिफ़ंड की रिक्वेस्ट और रेटिंग'),
    { right: ['orders.manage', 'products.manage'] },
  ],
  [
    'booking.booked',
    said('Booked calls', 'बुक की हुई कॉल'),
    said('Who booked a call with you, moved or cancelled it', 'किसने आपके साथ कॉल बुक की, बदली या रद्द की'),
  ],
  [
    'batch.request',
    said('Your batches', 'आपके बैच'),
    said('Who joins, asks for a place, or can’t come', 'कौन जुड़ा, कौन सीट माँग रहा है, और कौन नहीं आएगा'),
    { right: 'courses.manage' },
  ],
  [
    'dm.priority',
    said('Questions from members', 'सदस्यों के सवाल'),
    said('Paid questions and new messages', 'पेड सवाल और नए मैसेज'),
    { right: 'inbox.manage', before: 'dm.asked' },
  ],
  ['order.sold', said('Sales', 'बिक्री'), said('Each time somebody buys', 'हर बार जब कोई ख़रीदे'), ABOUT_MONEY],
  [
    'order.return_requested',
    said('Parcels and returns', 'पार्सल और वापसी'),
    said('What waits to be packed, and what comes back', 'क्या पैक करना है, और क्या वापस आ रहा है'),
    { right: 'orders.manage' },
  ],
  [
    'payout.failed',
    said('Payouts', 'पेआउट'),
    said('Money that went out, or could not', 'जो रकम भेजी गई, या नहीं भेजी जा सकी'),
    ABOUT_MONEY,
  ],
  [
    'moderation.appeal',
    said('Moderation', 'मॉडरेशन'),
    said('Held posts, reports and appeals', 'रोकी गई पोस्ट, रिपोर्ट और अपील'),
    { right: 'moderation.review' },
  ],
  [
    'help.asked',
    said('Members who need help', 'जिन सदस्यों को मदद चाहिए'),
    said('Requests that wait for your answer', 'जो रिक्वेस्ट आपके जवाब के इंतज़ार में हैं'),
    { right: 'orders.manage' },
  ],
  [
    'course.enrolled',
    said('Courses', 'कोर्स'),
    said('New students, and how they rate you', 'नए छात्र, और उनकी रेटिंग'),
  ],
  [
    'task.sent',
    said('Tasks', 'टास्क'),
    said('Work that members send you', 'जो काम मेंबर आपको भेजें'),
    { right: 'submissions.review' },
  ],
  [
    'program.checkin',
    said('Check-ins', 'चेक-इन'),
    said('When somebody waits for your answer', 'जब कोई आपके जवाब के इंतज़ार में हो'),
    { right: 'programs.manage' },
  ],
  [
    'consult.requested',
    said('Paid chats', 'पेड चैट'),
    said('Who wants to chat with you', 'कौन आपसे चैट करना चाहता है'),
    { right: 'consult.manage' },
  ],
  [
    'report.asked',
    said('Written reports', 'लिखित रिपोर्ट'),
    said('Reports that you are asked for', 'जो रिपोर्ट आपसे माँगी जाएँ'),
    { right: 'consult.manage' },
  ],
  [
    'work.requested',
    said('Made to order', 'ऑर्डर पर बने काम'),
    said('What members ask you to make, and what they say to it', 'मेंबर क्या बनवाना चाहते हैं, और क्या कहते हैं'),
    { right: 'orders.manage' },
  ],
  [
    'brand.enquiry',
    said('Brands', 'ब्रांड'),
    said('When one wants to work with you', 'जब कोई आपके साथ काम करना चाहे'),
  ],
  [
    'verification.verified',
    said('Verification', 'वेरिफ़िकेशन'),
    said('What became of your papers', 'आपके कागज़ों का क्या हुआ'),
  ],
]);
