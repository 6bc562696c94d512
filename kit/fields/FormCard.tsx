import type { ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

import { Card } from '../cards/Card';
import { CARD_BLOCKS, InFormCardContext } from '../contexts';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface FormCardProps {
  title?: string;
  /** A line about all rows, under them. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The rows of a form, kept apart by air instead of lines. */
export function FormCard({ title, footer, style, children }: FormCardProps) {
  const { c } = useTheme();
  return (
    <Card style={[{ gap: 18, paddingVertical: 18 }, style]}>
      {title ? (
        <Text role="heading" style={[typeStyle('section'), { color: c.ink }]}>
          {title}
        </Text>
      ) : null}
      <InFormCardContext.Provider value>{children}</InFormCardContext.Provider>
      {typeof footer === 'string' ? (
        <Text style={[typeStyle('metaTight'), { color: c.meta }]}>{footer}</Text>
      ) : (
        footer
      )}
    </Card>
  );
}
CARD_BLOCKS.add(FormCard);
