/*
 * Draws a field's label as a row of its own, with an optional lighter word after it.
 */
import { View } from 'react-native';

import { useInFormCard } from '../../../contexts';
import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';
import { useRowRoom } from '../../../forms/useRowRoom';

/** The label of the field under it; `optional` is the form's word for a field that may stay empty. */
export function FieldLabelRow({ text, optional }: { text: string; optional?: string }) {
  const { c, isDark } = useTheme();
  const room = useRowRoom(18, 10, 2);
  // Within a form card, the negative margin of 14 pulls the next row up, so the label sits close
  // to its field.
  const inForm = useInFormCard();
  // Set on the outer text only; the nested one inherits it and changes just family and colour.
  const size = { fontSize: fs.body, lineHeight: lh.body, letterSpacing: 0 };
  return (
    <View style={[room, inForm && { marginBottom: -14 }]}>
      <Text style={[size, { fontFamily: font.rn.semibold, color: isDark ? '#A3AABB' : '#5F6779' }]}>
        {text}
        {optional ? (
          <Text style={{ fontFamily: font.rn.regular, color: c.meta }}>{` · ${optional}`}</Text>
        ) : null}
      </Text>
    </View>
  );
}
// A static marker: code that holds the element can read it from the element's type without
// rendering it.
FieldLabelRow.fieldRow = true;
