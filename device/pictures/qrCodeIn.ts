/** Larger pictures are made smaller: codes stay readable, and looking for them stays quick. */
const LONGEST_SIDE = 1200;

/** The text of a QR code in something that a browser can draw. */
export async function qrCodeIn(picture: CanvasImageSource, width: number, height: number) {
  const { default: readQr } = await import('jsqr');
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  const [w, h] = [Math.round(width * scale), Math.round(height * scale)];
  const canvas = Object.assign(document.createElement('canvas'), { width: w, height: h });
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return null;
  context.drawImage(picture, 0, 0, w, h);
  return readQr(context.getImageData(0, 0, w, h).data, w, h)?.data || null;
}
