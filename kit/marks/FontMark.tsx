import { MarkPath, type MarkPathProps } from './MarkPath';
import { FONT_MARKS, type FontMarkName } from './fontMarks';
import { useTheme } from '../theme/useTheme';

const outlines: ReadonlySet<FontMarkName> = new Set(['ion-heart-outline', 'brand-threads', 'brand-snapchat']);

interface FontMarkProps extends Pick<MarkPathProps, 'style' | 'accessibilityLabel'> {
  name: FontMarkName;
  size?: number;
  color?: string;
}

/** A brand's or another single-colour mark. */
export function FontMark({ name, size = 24, color, ...rest }: FontMarkProps) {
  const { c } = useTheme();
  return (
    <MarkPath
      {...rest}
      path={FONT_MARKS[name]}
      isOutline={outlines.has(name)}
      size={size}
      color={color ?? c.ink}
    />
  );
}
