import type { reels as en } from '../en/reels';
import type { HindiOf } from '../HindiOf';
import { session } from './reels/session';

export const reels: HindiOf<typeof en> = {
  tryWhy: (count) =>
    count
      ? `${count} सदस्यों ने यह पूछा। रील उन लोगों तक पहुँचती है जो अभी जुड़े नहीं हैं।`
      : 'रील उन लोगों तक पहुँचती है जो अभी जुड़े नहीं हैं।',
  feed: {
    title: 'रील्स',
    all: 'सभी',
    copied: 'लिंक कॉपी हो गया',
    likes: (count) => `पसंद करें, ${count}`,
    comments: (count) => `कमेंट, ${count}`,
    save: 'सेव करें',
    share: 'शेयर करें',
    report: 'रिपोर्ट करें',
    reported: 'रिपोर्ट हो गई। धन्यवाद।',
    soundOn: 'आवाज़ चालू करें',
    soundOff: 'आवाज़ बंद करें',
    play: 'चलाएँ',
    pause: 'रोकें',
  },
  player: {
    failed: 'यह वीडियो नहीं चल पा रहा',
    processing: 'यह वीडियो तैयार हो रहा है',
  },
  session,
};
