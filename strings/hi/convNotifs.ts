/*
 * Holds the Hindi text for turning alerts on at sign-up, for the alert list and for alert
 * settings. The sign-up group also carries nested sample alerts, each with its own wording and
 * time.
 */
import type { convNotifs as en } from '../en/convNotifs';
import type { HindiOf } from '../HindiOf';

/**
 * The no-alerts sentence in auth30 takes a start in {0} and an end in {1}; nightFrom and
 * nightUntil fit it as "रात 10 बजे से सुबह 7 बजे". Only sampleReply has a who field, and its text
 * repeats the first name, so change both together. The notif12 wording says SMS is used only when
 * WhatsApp does not arrive, and that money problems are reported even in quiet hours.
 */
export const convNotifs: HindiOf<typeof en> = {
  auth30: {
    titleSignUp: 'साइन अप',
    actionSkip: 'छोड़ें',
    emptyTitleKnowWhenIt: 'काम की बात तुरंत पता चले',
    emptyBodyRepliesFromCreators: 'क्रिएटर के जवाब, क्लास की याद और रिफ़ंड, उसी समय।',
    mNoAdsOr: 'कोई विज्ञापन नहीं, और {0} से {1} के बीच कुछ नहीं।',
    actionTurnOnNotifications: 'अलर्ट चालू करें',
    actionNotNow: 'अभी नहीं',
    whatYouGet: 'ऐसे अलर्ट मिलेंगे',
    nightFrom: 'रात 10 बजे',
    nightUntil: 'सुबह 7 बजे',
    sampleReply: { who: 'मीरा जोशी', text: 'मीरा ने जवाब दिया', meta: 'हाँ, अपने जूते लाइएगा', time: 'सुबह 9:12' },
    sampleTrip: { text: 'आपका ट्रेक कल है', meta: 'सुबह 5:30 बजे गेट पर मिलें', time: 'शाम 6:00' },
    sampleRefund: { text: '₹499 वापस आ गए', meta: 'रद्द हुई क्लास का रिफ़ंड', time: 'सुबह 11:40' },
  },
  home08: {
    titleAlerts: 'अलर्ट',
    subHomeAll: 'होम · सभी',
    labelAlertSettings: 'अलर्ट सेटिंग',
    chipAll: 'सभी',
    chipReplies: 'जवाब',
    chipReminders: 'रिमाइंडर',
    chipNew: 'नए',
    chipOrders: 'ऑर्डर',
  },
  notif12: {
    subAlertsSettings: 'अलर्ट · सेटिंग',
    labelInTheApp: 'ऐप में',
    valueAlwaysOn: 'हमेशा चालू',
    labelEmail: 'ईमेल',
    helpAlwaysOnFor: 'पैसों के लिए हमेशा चालू',
    labelWhatsApp: 'WhatsApp',
    labelSMS: 'SMS',
    valueOnlyIfWhatsApp: 'सिर्फ़ तब, जब WhatsApp न पहुँचे',
    labelPhoneNotifications: 'फ़ोन के नोटिफ़िकेशन',
    valueComingInA: 'आगे के वर्शन में आएगा',
    noteMoneyThatWent: 'पैसों में गड़बड़ हो, तो शांत घंटों में भी पता चलेगा।',
    actionResetToDefault: 'पहले जैसा करें',
  },
};
