import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AnyIcon, type AnyIconName } from '@/kit/icons/AnyIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { widgetStyles } from './widgetStyles';

interface WidgetHeadProps {
  icon: AnyIconName;
  caption: string;
  right?: ReactNode;
}

export function WidgetHead({ icon, caption, right }: WidgetHeadProps) {
  const { c } = useTheme();
  return (
    <View style={widgetStyles.head}>
      <AnyIcon name={icon} size={17} color={c.primary} />
      <Text numberOfLines={1} style={[widgetStyles.caption, { color: c.primary }]}>
        {caption}
      </Text>
      {right}
    </View>
  );
}
