import { recipe } from './lightKinds/recipe';
import { quickPosts } from './lightKinds/quickPosts';
import { trip } from './lightKinds/trip';
import type { lightKinds as en } from '../en/lightKinds';
import type { HindiOf } from '../HindiOf';
import { tournamentLines } from './lightKinds/tournamentLines';
import { ratings } from './lightKinds/ratings';

export const lightKinds: HindiOf<typeof en> = {
  shopping: { title: 'यह भी लेना है' },
  recipe,
  ...quickPosts,
  trip,
  tournament: {
    ...tournamentLines,
    freeEntry: 'एंट्री मुफ़्त',
    format: { solo: 'सोलो', duo: 'डुओ', squad: 'स्क्वॉड' },
    shareMessage: (title, when) => `${title}: ${when} से शुरू। अपना स्क्वॉड लेकर आइए!`,
    roomTitle: 'गेम का रूम',
    roomOpen: 'रूम खुला है',
    roomOpensAt: (when) => `खुलेगा: ${when}`,
    roomForSquads: 'यह सिर्फ़ स्क्वॉड को दिखता है',
    roomNotSetStaff: 'अभी तैयार नहीं। इसकी ID और पासवर्ड लिखकर सेव करें।',
    roomNotSet: 'आयोजक ने इसे अभी तैयार नहीं किया',
    roomIdLine: (id) => `ID: ${id}`,
    roomPasswordLine: (password) => `पासवर्ड: ${password}`,
    roomValues: (id, password) => `रूम ID: ${id}\nपासवर्ड: ${password}`,
  },
  horoscope: {
    ...ratings,
    signs: {
      aries: 'मेष',
      taurus: 'वृषभ',
      gemini: 'मिथुन',
      cancer: 'कर्क',
      leo: 'सिंह',
      virgo: 'कन्या',
      libra: 'तुला',
      scorpio: 'वृश्चिक',
      sagittarius: 'धनु',
      capricorn: 'मकर',
      aquarius: 'कुंभ',
      pisces: 'मीन',
    },
    tile: 'राशिफल',
    title: 'राशिफल',
    guidance: 'राशिफल सिर्फ़ सलाह है, गारंटी नहीं।',
    pickPrompt: 'आपकी राशि क्या है?',
    yourSign: (sign) => `${sign} के लिए`,
    nothingToday: 'इस राशि के लिए अभी कुछ नहीं लिखा गया।',
    colour: (colour) => `शुभ रंग: ${colour}`,
    number: (number) => `शुभ अंक: ${number}`,
    bestTime: (time) => `शुभ समय: ${time}`,
    seeAll: 'सभी राशियाँ देखें',
  },
  look: {
    tile: 'लुक',
    shop: 'यह लुक ख़रीदें',
    askStylist: 'स्टाइलिंग कॉल बुक करें',
    whole: (price) => `पूरा लुक: ${price}`,
    fromShop: (name) => (name ? `${name} की दुकान से` : 'दुकान से'),
    elsewhere: 'कहीं और मिलेगा',
    opened: 'खोला गया',
    noLink: 'लिंक नहीं है',
    total: 'कुल',
    pickOne: 'कम से कम एक चीज़ चुनें।',
    ad: 'यह लुक पेड पार्टनरशिप है।',
  },
};
