import { type GestureResponderHandlers, View } from 'react-native';

/** The handle over a sheet's content, in the zone that takes a pull. */
export const Grab = ({ handlers, below = 12 }: { handlers: GestureResponderHandlers; below?: number }) => (
  <View {...handlers} style={{ alignItems: 'center', paddingTop: 10, paddingBottom: below }}>
    <View style={{ width: 40, height: 5, borderRadius: 3, backgroundColor: '#CBD0DC' }} />
  </View>
);
