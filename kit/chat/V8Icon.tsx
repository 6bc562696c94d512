import { memo } from 'react';
import { View } from 'react-native';

import { KIT_ICONS, type KitIconName } from '../icons/kitIcons';
import { SvgDrawing } from '../icons/SvgDrawing';
import { kitIconXml } from '../icons/svgDocument';

interface V8IconProps {
  name: KitIconName;
  size: number;
  color: string;
  stroke?: number;
  fill?: boolean;
}

/** A kit icon in the finer line of chats. Its openings are clear. */
export const V8Icon = memo(function V8Icon({ name, size, color, stroke = 1.9, fill = false }: V8IconProps) {
  const outline = kitIconXml(KIT_ICONS[name], color, 'none', stroke);
  const drawing = fill ? outline.replace('fill="none"', `fill="${color}"`) : outline;
  return (
    <View style={{ width: size, height: size, pointerEvents: 'none' }}>
      <SvgDrawing document={drawing} width={size} height={size} />
    </View>
  );
});
