/*
 * Holds Hindi texts for account creation and onboarding. Topic names come from the shared
 * topicWords, and member totals go through grouped before display.
 */
import type * as en from '../../en/shell/onboard';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';
import { topicWords } from '../topicWords';

export const auth: HindiOf<typeof en.auth> = {
  brand: 'zelmora',
  // With a creator's name the sentence names whose community is being joined; an empty or missing
  // name selects the general sentence. Both end with the same promise about the phone number, so
  // edit the two together.
  joinSub: (creator) =>
    creator
      ? `${creator} की कम्युनिटी से जुड़ने के लिए अकाउंट बनाएँ। दूसरे मेंबर आपका नंबर कभी नहीं देखते।`
      : 'जुड़ने के लिए अकाउंट बनाएँ। दूसरे मेंबर आपका नंबर कभी नहीं देखते।',
};

export const onboard: HindiOf<typeof en.onboard> = {
  topicWords,
  noCodeInPhoto: 'इस तस्वीर में कोई QR कोड नहीं है। दूसरी चुनें।',
  // Takes the raw member count and formats it here, so callers should not format it first.
  creatorMembers: (creator, members) => `${creator} · ${grouped(members)} सदस्य`,
};
