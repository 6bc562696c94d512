import { trip } from './lightKinds/trip';

export const lightKinds = {
  trip,
  tournament: {
    freeEntry: 'Free entry',
    format: { solo: 'Solo', duo: 'Duo', squad: 'Squad' },
    shareMessage: (title: string, when: string) => `${title} starts ${when}. Bring your squad!`,
  },
  horoscope: {
    signs: {
      aries: 'Aries',
      taurus: 'Taurus',
      gemini: 'Gemini',
      cancer: 'Cancer',
      leo: 'Leo',
      virgo: 'Virgo',
      libra: 'Libra',
      scorpio: 'Scorpio',
      sagittarius: 'Sagittarius',
      capricorn: 'Capricorn',
      aquarius: 'Aquarius',
      pisces: 'Pisces',
    },
    tile: 'Horoscope',
  },
  look: { tile: 'Look' },
};
