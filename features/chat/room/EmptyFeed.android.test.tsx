/*
 * Checks that the scroll view of an empty chat fills just the space it is given, with planned
 * content 2000 high as well as with an error, so that the composer keeps its room.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { EmptyFeed } from './EmptyFeed';

test.each([
  ['what is planned', null],
  ['a failure', new Error('offline')],
])('a group without messages leaves the composer its room, however high %s is', async (_, error) => {
  await render(
    <EmptyFeed chat error={error} isPending={false} inTopic={false} creatorFirst="Meera" onRetry={() => {}}>
      <View style={{ height: 2000 }} />
    </EmptyFeed>,
  );
  const scroller = screen.container.queryAll(({ props }) => props.keyboardShouldPersistTaps)[0]!;
  expect(StyleSheet.flatten(scroller.props.style)).toMatchObject({ flex: 1 });
});
