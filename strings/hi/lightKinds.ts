import { trip } from './lightKinds/trip';
import type { lightKinds as en } from '../en/lightKinds';
import type { HindiOf } from '../HindiOf';

export const lightKinds: HindiOf<typeof en> = {
  trip,
  tournament: {
    freeEntry: 'एंट्री मुफ़्त',
    format: { solo: 'सोलो', duo: 'डुओ', squad: 'स्क्वॉड' },
    shareMessage: (title, when) => `${title}: ${when} से शुरू। अपना स्क्वॉड लेकर आइए!`,
  },
  horoscope: {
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
  },
  look: { tile: 'लुक' },
};
