import type { firstSteps as en } from '../en/firstSteps';
import type { HindiOf } from '../HindiOf';

export const firstSteps: HindiOf<typeof en> = {
  left: (steps) => `${steps} स्टेप बाकी`,
  about: (minutes) => `करीब ${minutes} मिनट`,
  allDone: 'सब तैयार है',
  allDoneBody: 'आपकी कम्युनिटी मेंबर के लिए तैयार है।',
  minutes: (minutes) => `${minutes} मिनट`,
  done: 'हो गया',
  steps: {
    community: { title: 'अपनी कम्युनिटी बनाएँ', line: 'उसका नाम और पता तय है' },
    group: { title: 'ग्रुप खोलें', line: 'जहाँ मेंबर आपस में बात करें' },
    rules: { title: 'नियम लिखें', line: 'ताकि सबको पता हो कि यहाँ क्या चलता है' },
    payments: { title: 'बताएँ कि पैसे कहाँ आएँ', line: 'आपका बैंक अकाउंट या UPI ID' },
    share: { title: 'अपनी कम्युनिटी शेयर करें', line: 'आपके फ़ॉलोअर के लिए इनवाइट लिंक' },
    import: { title: 'सदस्यों को यहाँ लाएँ', line: 'किसी और ऐप से, या लिस्ट से' },
    verify: { title: 'वेरिफ़िकेशन कराएँ', line: 'बेचने और पैसे पाने से पहले' },
    plan: { title: 'अपना प्लान चुनें', line: 'फ़्री और Pro की फ़ीस में फ़र्क देखें' },
  },
};
