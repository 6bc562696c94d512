/** A colour may come from outside; it must not end the attribute that it stands in. */
const inAttribute = (value: string) => value.replace(/["<>&]/g, '');

/** A whole drawing: the markup of an icon in one ink on the 24 by 24 grid. */
export function svgDocument(markup: string, colour: string, stroke: number) {
  const ink = inAttribute(colour);
  const drawn = markup.replaceAll('currentColor', ink);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="${ink}" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round">${drawn}</svg>`;
}

/** A kit icon; `cut` is the colour of the surface behind it. */
export const kitIconXml = (markup: string, colour: string, cut: string, stroke: number) =>
  svgDocument(markup.replaceAll('CUTOUT', inAttribute(cut)), colour, stroke);

/** A duotone glyph: its areas are filled at `fill`, and outlined once that is full. */
export function glyphXml(markup: string, colour: string, fill = 0.16, stroke = 1.7) {
  const ink = inAttribute(colour);
  const area = `fill="${ink}" fill-opacity="${fill}" stroke="${fill >= 1 ? ink : 'none'}"`;
  return svgDocument(markup.replaceAll('class="d"', area), colour, stroke);
}
