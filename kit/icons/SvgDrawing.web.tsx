import type { SvgDrawingProps } from './SvgDrawing';

/** The browser reads the document itself, so no drawing library is loaded. */
export function SvgDrawing({ document, width, height }: SvgDrawingProps) {
  const sized = document.replace('<svg ', `<svg width="${width}" height="${height}" style="display:block" `);
  return <div aria-hidden dangerouslySetInnerHTML={{ __html: sized }} />;
}
