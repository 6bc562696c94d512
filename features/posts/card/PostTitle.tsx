import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** The heading of a topic, a recipe, a plan. */
export function PostTitle({ text, solid = false }: { text: string; solid?: boolean }) {
  const { c } = useTheme();
  return <ScaledText style={[typeStyle('name'), { color: solid ? '#FFFFFF' : c.ink }]}>{text}</ScaledText>;
}
