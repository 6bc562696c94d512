import type { reels as en } from '../en/reels';
import type { HindiOf } from '../HindiOf';
import { camera, captions, clips, list } from './reels/make';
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
    shareOut: 'ऐप से बाहर शेयर करें',
    report: 'रिपोर्ट करें',
    reported: 'रिपोर्ट हो गई। शुक्रिया।',
    join: (community) => `${community} से जुड़ें`,
    paid: 'पेड पार्टनरशिप',
    viewCourse: 'कोर्स देखें',
    soundOn: 'आवाज़ चालू करें',
    soundOff: 'आवाज़ बंद करें',
    play: 'चलाएँ',
    pause: 'रोकें',
  },
  forward: {
    title: 'किसे भेजें',
    send: 'भेजें',
    sent: 'भेज दिया',
    pickFirst: 'पहले कोई चैट चुनें।',
    shareOut: 'और तरीके',
    none: 'अभी ऐसी कोई चैट नहीं जिसमें आप लिख सकें',
  },
  player: {
    failed: 'यह वीडियो नहीं चल पा रहा',
    processing: 'यह वीडियो तैयार हो रहा है',
  },
  ...list,
  camera,
  captions,
  clips,
  session,
};
