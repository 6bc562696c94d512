import type { looks as en } from '../../en/nicheA/looks';
import type { HindiOf } from '../../HindiOf';

export const looks: HindiOf<typeof en> = {
  look: {
    pickSizes: 'अपना साइज़ चुनें',
    pickSizesSub: 'फिर सब आपके बैग में चला जाएगा।',
    soldOut: 'बिक गया',
    addPicked: (count) => (count === 1 ? '1 चीज़ बैग में डालें' : `${count} चीज़ें बैग में डालें`),
    sizesFromTo: (first, last) => `साइज़ ${first} से ${last}`,
    choices: (count, option) => `${option}: ${count} विकल्प`,
  },
  looks: {
    title: 'लुक',
    pieces: (count) => (count === 1 ? '1 चीज़' : `${count} चीज़ें`),
    line: (count, price) => (count === 1 ? `1 चीज़ · ${price}` : `${count} चीज़ें · ${price} से`),
  },
};
