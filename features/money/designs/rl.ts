import { StyleSheet } from 'react-native';

/** The room of money rows. */
export const rl = StyleSheet.create({ row: { paddingVertical: 13 } });
