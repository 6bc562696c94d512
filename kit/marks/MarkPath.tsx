/*
 * Wraps one SVG path in a document and draws it in a square box that lets touches through.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { SvgDrawing } from '../icons/SvgDrawing';
import { svgDocument } from '../icons/svgDocument';

export interface MarkPathProps {
  /** Path data on a 24 by 24 grid. */
  path: string;
  /** Stroked instead of filled. */
  isOutline?: boolean;
  size: number;
  color: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** A mark of one path in one colour. */
export function MarkPath({ path, isOutline, size, color, style, accessibilityLabel }: MarkPathProps) {
  // The filled form sets its own fill and stroke, which override what the path would inherit; the
  // outline sets neither and takes both from the document.
  const markup = isOutline ? `<path d="${path}"/>` : `<path d="${path}" fill="currentColor" stroke="none"/>`;
  // Without a label no accessibility props are set, so the mark does not present itself as an
  // image.
  const named = accessibilityLabel
    ? ({ accessible: true, role: 'img', 'aria-label': accessibilityLabel } as const)
    : null;
  return (
    <View {...named} style={[{ width: size, height: size, flexShrink: 0, pointerEvents: 'none' }, style]}>
      <SvgDrawing document={svgDocument(markup, color, 1.8)} width={size} height={size} />
    </View>
  );
}
