import { StyleSheet } from 'react-native';

/** The frame of the desk's cards about one person. */
export const deskCard = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  buttons: { flexDirection: 'row', gap: 8 },
  half: { flex: 1, minWidth: 0 },
});
