import type { group as en } from '../en/group';
import type { HindiOf } from '../HindiOf';

export const group: HindiOf<typeof en> = {
  fromCreator: (name) => `${name} की ओर से`,
  dealRow: 'डील',
  pickRow: 'पसंद की चीज़',
  pollRow: (votes) => `कौन सा? · ${votes} वोट`,
  emptyGroupTitle: 'यहाँ अभी शांति है',
  emptyGroupBody: (name) =>
    name ? `${name} और बाकी मेंबर्स के मैसेज चैट शुरू होते ही यहाँ दिखेंगे।` : 'मेंबर्स के मैसेज चैट शुरू होते ही यहाँ दिखेंगे।',
};
