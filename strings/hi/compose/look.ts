import type { look as en } from '../../en/compose/look';

export const look: typeof en = {
  changePhoto: 'फ़ोटो बदलें',
  countOfMax: (count, max) => `${max} में से ${count}`,
  newPiece: 'नई चीज़',
  tapToTag: 'टैग करने के लिए फ़ोटो में किसी चीज़ पर टैप करें',
};
