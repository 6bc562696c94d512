const INDIA = '🇮🇳';

function look() {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 20;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return false;
  context.font = '16px sans-serif';
  context.fillText(INDIA, 0, 16);
  const { data } = context.getImageData(0, 0, 20, 20);
  return data.some((value, at) => at % 4 === 0 && value !== data[at + 1]);
}

let drawn: boolean | undefined;

/** Many computers show two letters or boxes instead: a real flag has colours. */
export const drawsFlags = () => (drawn ??= look());
