import type { group as en } from '../en/group';
import type { HindiOf } from '../HindiOf';

export const group: HindiOf<typeof en> = {
  fromCreator: (name) => `${name} की ओर से`,
  dealRow: 'डील',
  pickRow: 'पसंद की चीज़',
  pollRow: (votes) => `कौन सा? · ${votes} वोट`,
  checkin: {
    kicker: 'चैलेंज',
    today: (count) =>
      count === 0
        ? 'आज अभी तक किसी ने चेक-इन नहीं किया'
        : `आज ${count} ${count === 1 ? 'सदस्य' : 'लोगों'} ने चेक-इन किया`,
    streak: (days) => `आपके लगातार ${days} दिन`,
    week: (done) => `आपने ${done} दिन पूरे किए`,
    did: 'आज का हो गया',
    you: 'आप',
    cheer: (name) => `${name} का हौसला बढ़ाएँ`,
  },
  emptyGroupTitle: 'यहाँ अभी शांति है',
  emptyGroupBody: (name) =>
    name ? `${name} और बाकी मेंबर्स के मैसेज चैट शुरू होते ही यहाँ दिखेंगे।` : 'मेंबर्स के मैसेज चैट शुरू होते ही यहाँ दिखेंगे।',
};
