/*
 * Hindi wording for a full event and its waitlist, explained in three steps: join for free, wait
 * for a seat, pay while it is held.
 */
import type { buyEvent07 as en } from '../../en/convEvents/buyEvent07';
import type { HindiOf } from '../../HindiOf';

/**
 * Two outcomes differ: an unpaid seat passes to the next person, whereas a free seat is theirs at
 * once and has to be cancelled if unwanted.
 */
export const buyEvent07: HindiOf<typeof en> = {
  subEvents0: 'इवेंट · {0}',
  labelShare: 'शेयर करें',
  tagSoldOut: 'सीटें भर गईं',
  mFri0: '{0} – {1} · {2}',
  mAll0Seats: 'सभी {0} सीटें भर गईं · {1} इंतज़ार में',
  sectionHowTheWaitlist: 'वेटलिस्ट कैसे चलती है',
  stepJoinTheWaitlist: 'वेटलिस्ट में जुड़ें',
  stepMetaFreeNothingIs: 'यह मुफ़्त है। अभी कोई पैसा नहीं कटेगा।',
  stepASeatOpens: 'सीट ख़ाली होती है',
  stepMetaWhenSomeoneCancels: 'कोई रद्द करे, तो लाइन में सबसे आगे वाले को बताया जाता है।',
  stepPayWithinAbout: 'सीट रुकी रहने तक पेमेंट करें',
  stepMetaPayAndThe: 'पेमेंट न करने पर सीट अगले को मिलेगी। मुफ़्त सीट तुरंत आपकी हो जाती है: न आ सकें तो उसे रद्द करें।',
  actionAskHost: 'होस्ट से पूछें',
  actionJoinWaitlist: 'वेटलिस्ट में जुड़ें',
};
