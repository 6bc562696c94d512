import { ScrollView, type ScrollViewProps } from 'react-native';

/** A browser keeps the field in focus in sight by itself. */
export const FormScrollView = (props: ScrollViewProps & { below?: number }) => <ScrollView {...props} />;
