import { renderAsync } from '@resvg/resvg-js';

export const document = (width: number, height: number, parts: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${parts}</svg>`;

/** Draws SVG into pixels beside the service's other work. It may hold no texts: letters come as outlines. */
export const draw = (svg: string) => renderAsync(svg, { font: { loadSystemFonts: false } });
