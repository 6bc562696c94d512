import { StyleSheet } from 'react-native';

export const hubStyles = StyleSheet.create({
  /** The blocks of a page. */
  page: { gap: 22 },
  /** A head and its cards. */
  block: { gap: 10 },
});
