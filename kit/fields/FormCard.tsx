import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Card } from '../cards/Card';
import { CARD_BLOCKS, InFormCardContext, useOnPopup } from '../contexts';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface FormCardProps {
  title?: string;
  /** Beside the title, mostly a `FieldAction`. */
  titleAction?: ReactNode;
  /** A line about all rows, under them. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The rows of a form, kept apart by air instead of lines. */
export function FormCard({ title, titleAction, footer, style, children }: FormCardProps) {
  const { c } = useTheme();
  // In a window a card is sunk, in the very colour of its fields.
  const outlined = useOnPopup() && { backgroundColor: c.sheet, borderWidth: 1, borderColor: c.hairline };
  return (
    <Card style={[{ gap: 18, paddingVertical: 18 }, outlined, style]}>
      {title ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <Text role="heading" style={[typeStyle('section'), { flex: 1, color: c.ink }]}>
            {title}
          </Text>
          {titleAction}
        </View>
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
