import type { LocaleCode } from '@/contract/account';
import type { NotificationPreference } from '@/contract/preferences';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import type { Both } from '../frame/words';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

interface NotificationType extends Pick<
  NotificationPreference,
  'type' | 'audience' | 'channels' | 'alwaysOn'
> {
  label: Both;
  description: Both;
}

const CHANNELS = ['push', 'email', 'whatsapp', 'sms'];

/** Each area adds its own: what is not listed here nobody can switch off. */
export const notificationTypes: NotificationType[] = [];

/** One row: its type, its English and Hindi name, and what it tells of. */
export function tells(
  audience: NotificationType['audience'],
  rows: [type: string, label: Both, description: Both, more?: Partial<NotificationType>][],
) {
  for (const [type, label, description, more] of rows)
    notificationTypes.push({ type, audience, label, description, channels: ['push'], alwaysOn: [], ...more });
}

const said = (en: string, hi: string): Both => ({ en, hi });
/** Whoever pays or is paid always has it in writing. */
const ABOUT_MONEY = { channels: ['push', 'email'], alwaysOn: ['email'] };

tells('member', [
  [
    'dm.reply',
    said('Replies from creators', 'क्रिएटर के जवाब'),
    said('When a creator answers your message', 'जब कोई क्रिएटर आपके मैसेज का जवाब दे'),
  ],
  [
    'message.new',
    said('New posts', 'नई पोस्ट'),
    said('Posts in the groups that you have not muted', 'उन ग्रुप की पोस्ट जिन्हें आपने म्यूट नहीं किया'),
  ],
  ['group.approved', said('Groups', 'ग्रुप'), said('Your requests and invites', 'आपकी रिक्वेस्ट और इनवाइट')],
  [
    'moderation.removed',
    said('Your posts and rights', 'आपकी पोस्ट और अनुमतियाँ'),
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
    said('Back in stock', 'फिर से उपलब्ध'),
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
]);

tells('creator', [
  [
    'dm.asked',
    said('Questions from members', 'सदस्यों के सवाल'),
    said('Paid questions and new messages', 'पेड सवाल और नए मैसेज'),
  ],
  ['order.sold', said('Sales', 'बिक्री'), said('Each time somebody buys', 'हर बार जब कोई ख़रीदे'), ABOUT_MONEY],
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
  ],
  [
    'help.asked',
    said('Members who need help', 'जिन सदस्यों को मदद चाहिए'),
    said('Requests that wait for your answer', 'जो रिक्वेस्ट आपके जवाब के इंतज़ार में हैं'),
  ],
]);

const chosenBy = keptFor((_person: Person) => new Map<string, string[]>());

const viewOf = (
  { label, description, ...type }: NotificationType,
  me: Person,
  locale: LocaleCode,
): NotificationPreference => {
  const chosen = chosenBy(me).get(type.type);
  return {
    ...type,
    label: label[locale],
    description: description[locale],
    channels: chosen ?? type.channels,
    customised: chosen !== undefined,
  };
};

const isFor = (world: World, me: Person, { audience }: NotificationType) =>
  audience === 'member' || world.communities.some(({ creatorId }) => creatorId === me.id);

on('GET /v1/me/notification-preferences', ({ world, me }) => ({
  preferences: notificationTypes
    .filter((type) => isFor(world, me, type))
    .map((type) => viewOf(type, me, me.locale)),
}));

const typeBy = (world: World, me: Person, wanted: string) =>
  notificationTypes.find((type) => type.type === wanted && isFor(world, me, type)) ??
  refuse(404, 'preference.not_found', 'This alert is no longer there');

on('PUT /v1/me/notification-preferences/{type}', ({ world, me, path, body }) => {
  const type = typeBy(world, me, path.type);
  const { channels } = body;
  if (!Array.isArray(channels) || !channels.every((channel) => CHANNELS.includes(channel)))
    refuseFields({ path: ['channels'], code: 'invalid_value' });
  const picked = CHANNELS.filter((channel) => channels.includes(channel));
  const isOwn = picked.join() === CHANNELS.filter((channel) => type.channels.includes(channel)).join();
  if (isOwn) chosenBy(me).delete(type.type);
  else chosenBy(me).set(type.type, picked);
  return viewOf(type, me, me.locale);
});

on('DELETE /v1/me/notification-preferences/{type}', ({ world, me, path }) => {
  const type = typeBy(world, me, path.type);
  chosenBy(me).delete(type.type);
  return viewOf(type, me, me.locale);
});
