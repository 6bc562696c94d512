import { ScrollView, type ScrollViewProps, type ViewStyle } from 'react-native';

import { CLEAR_OF_BAR } from './barOver.web';

const clear = { scrollPaddingBottom: CLEAR_OF_BAR } as ViewStyle;

/** A browser keeps the field in focus in sight by itself. */
export const FormScrollView = (props: ScrollViewProps & { below?: number }) => (
  <ScrollView {...props} style={[clear, props.style]} />
);
