import { parse, SvgAst } from 'react-native-svg';

import { keepNewest } from './keepNewest';

const parsed = keepNewest(600, parse);

export interface SvgDrawingProps {
  /** A whole SVG document. */
  document: string;
  width: number | '100%';
  height: number;
}

/** Draws an SVG document that the app wrote itself. Long lists share the parsed drawings. */
export function SvgDrawing({ document, width, height }: SvgDrawingProps) {
  return <SvgAst ast={parsed(document)} override={{ width, height }} />;
}
