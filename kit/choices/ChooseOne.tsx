import { createContext, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** True in a list of large options. */
export const BigOptionsContext = createContext(false);

interface ChooseOneProps {
  children: ReactNode;
  big?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A list of options of which one is chosen. */
export function ChooseOne({ children, big = false, style }: ChooseOneProps) {
  return (
    <View role="radiogroup" style={[{ gap: big ? 8 : 10 }, style]}>
      <BigOptionsContext.Provider value={big}>{children}</BigOptionsContext.Provider>
    </View>
  );
}
