import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InFormCardContext, useInFormCard } from '../../../contexts';

/** Two fields side by side; each sets its own width. */
export function FieldPair({ children }: { children?: ReactNode }) {
  const inForm = useInFormCard();
  // Rows within the halves keep their own room, which a form card would count twice.
  return (
    <View style={[{ flexDirection: 'row' }, inForm && { marginHorizontal: -18, marginVertical: -10 }]}>
      <InFormCardContext.Provider value={false}>{children}</InFormCardContext.Provider>
    </View>
  );
}
FieldPair.fieldRow = true;
