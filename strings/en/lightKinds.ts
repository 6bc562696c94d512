export const lightKinds = {
  horoscope: { tile: 'Horoscope' },
  look: { tile: 'Look' },
};
