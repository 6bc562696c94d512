import { StyleSheet } from 'react-native';

/** What rows of money have above and below them. */
export const rl = StyleSheet.create({ row: { paddingVertical: 13 } });
