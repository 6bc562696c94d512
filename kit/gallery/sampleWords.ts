/*
 * Holds the gallery's sample texts in English and Hindi and hands out the set for the current
 * locale. Sections read them through the hook, so their samples change with the language.
 */
import { useLocale } from '@/core/locale/useLocale';

/**
 * Both languages need the same keys, because sections read them without checking. `long` is there
 * to show what a title does when space is short, as in the button section's narrow box.
 */
const words = {
  en: {
    join: 'Join the community',
    follow: 'Follow',
    long: 'Book your free trial class today',
    reason: 'Pick a time first',
    title: 'Morning yoga with Asha',
    meta: '24 members · starts Monday',
    body: 'Forty minutes every morning, live and recorded. Bring a mat, some water and five minutes of patience.',
    topic: 'Breathing',
    amount: '₹1,299',
    name: 'Full name',
    hint: 'As it stands on your ID',
  },
  hi: {
    join: 'कम्युनिटी में शामिल हों',
    follow: 'फ़ॉलो करें',
    long: 'आज ही अपनी मुफ़्त ट्रायल क्लास बुक करें',
    reason: 'पहले समय चुनें',
    title: 'आशा के साथ सुबह का योग',
    meta: '24 मेंबर · सोमवार से शुरू',
    body: 'हर सुबह चालीस मिनट, लाइव भी और रिकॉर्डिंग में भी। चटाई, पानी और थोड़ा-सा धीरज साथ रखें।',
    topic: 'साँस लेना',
    amount: '₹1,299',
    name: 'पूरा नाम',
    hint: 'जैसा आपके पहचान पत्र पर है',
  },
};

/** Words as screens have them, in the language on screen. */
export const useSampleWords = () => words[useLocale()];
