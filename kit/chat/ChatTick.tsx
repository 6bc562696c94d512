import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { SvgDrawing } from '../icons/SvgDrawing';
import { svgDocument } from '../icons/svgDocument';
import { useTheme } from '../theme/useTheme';

/** Beside the name of a verified person. */
export function ChatTick({ size = 17 }: { size?: number }) {
  const { c } = useTheme();
  const { verified } = useStrings().common;
  const tick = `<circle cx="12" cy="12" r="11" fill="${c.primary}" stroke="none"/><path d="M7 12.4l3.4 3.4L17 9"/>`;
  return (
    <View accessible role="img" accessibilityLabel={verified} style={{ width: size, height: size }}>
      <SvgDrawing document={svgDocument(tick, '#fff', 2.8)} width={size} height={size} />
    </View>
  );
}
