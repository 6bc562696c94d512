import type { atRisk as en } from '../../en/automations/atRisk';
import type { HindiOf } from '../../HindiOf';

export const atRisk: HindiOf<typeof en> = {
  presets: [
    { label: 'आपकी याद आई', body: 'नमस्ते! काफ़ी दिनों से आप दिखे नहीं। सब कैसा चल रहा है?' },
    { label: 'नया क्या है', body: 'नमस्ते! आपके पीछे यहाँ बहुत कुछ हुआ है। एक बार आकर देखिए।' },
    { label: 'मदद चाहिए?', body: 'नमस्ते! कहीं कुछ अटक रहा है? मुझे यहीं लिखिए, मदद करके ख़ुशी होगी।' },
  ],
  editTitle: 'आपका मैसेज',
  editLabel: 'हर किसी को यह आपके साथ अपनी चैट में मिलेगा',
  quietNow: (count) => `जो नहीं आ रहे · ${count}`,
  quietFor: (days) => `${days} दिन से नहीं आए`,
  nudged: (date) => `${date} को याद दिलाया`,
  chosen: 'चुना गया',
  message: 'मैसेज',
  nudgeAll: (count) => `${count} मेंबर को याद दिलाएँ`,
  nudgeChosen: (count) => `चुने हुए ${count} को याद दिलाएँ`,
  confirmTitle: (count) => `यह ${count} मेंबर को भेजें?`,
  confirm: 'भेजें',
  sent: (count) => `${count} मेंबर को मैसेज भेज दिया`,
  restChosen: 'जिन्हें नहीं मिला, वे अब भी चुने हुए हैं।',
  none: 'सब आ रहे हैं',
};
