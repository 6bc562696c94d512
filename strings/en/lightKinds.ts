import { recipe } from './lightKinds/recipe';
import { quickPosts } from './lightKinds/quickPosts';
import { trip } from './lightKinds/trip';

export const lightKinds = {
  shopping: { title: 'Also to buy' },
  recipe,
  ...quickPosts,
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
    title: 'Horoscope',
    guidance: 'A horoscope is only guidance, not a promise.',
    pickPrompt: 'What is your sign?',
    yourSign: (sign: string) => `For ${sign}`,
    nothingToday: 'Nothing has been written for this sign yet.',
    colour: (colour: string) => `Lucky colour: ${colour}`,
    number: (number: number) => `Lucky number: ${number}`,
    bestTime: (time: string) => `Best time: ${time}`,
    seeAll: 'See all signs',
  },
  look: {
    tile: 'Look',
    shop: 'Shop the look',
    askStylist: 'Book a styling call',
    whole: (price: string) => `The whole look: ${price}`,
    fromShop: (name: string | null) => (name ? `From ${name}’s shop` : 'From the shop'),
    elsewhere: 'Sold elsewhere',
    opened: 'Opened',
    noLink: 'No link',
    total: 'Total',
    pickOne: 'Tick at least one piece.',
    ad: 'This look is a paid partnership.',
  },
};
