import type { otp as en } from '../en/otp';
import type { HindiOf } from '../HindiOf';

export const otp: HindiOf<typeof en> = {
  title: 'अपना SMS देखें',
  sentTo: (phone) => `${phone} पर 6 अंकों का कोड भेजा है।`,
  sentAt: (time) => `${time} भेजा`,
  codeLabel: 'SMS में आया कोड',
  verify: 'आगे बढ़ें',
  wrong: 'यह कोड सही नहीं है। देखकर फिर से लिखें।',
  expired: 'यह कोड अब नहीं चलेगा। नया लें।',
  usedUp: 'कई बार गलत कोड डाला गया। नया कोड लें।',
  triesLeft: (count) => (count === 1 ? '1 कोशिश बाकी।' : `${count} कोशिशें बाकी।`),
  resend: 'नया कोड भेजें',
  resendIn: (seconds) => `नया कोड ${seconds} सेकंड में भेज सकते हैं`,
  resent: 'नया कोड भेज दिया',
  changeNumber: 'नंबर बदलें',
};
