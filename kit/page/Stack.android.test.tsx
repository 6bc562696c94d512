/*
 * Renders a stack and compares the top margins of the wrappers that it puts around its blocks.
 */
import { render } from '@testing-library/react-native';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { MicRow } from '../rows/MicRow';
import { Stack } from './Stack';

const Block = () => <View />;

test('labels bring their own room; empty children take no place', async () => {
  const screen = await render(
    <Stack>
      <MicRow text="Label" />
      <Block />
      {null}
      {''}
      <>
        <Block />
        <View />
      </>
    </Stack>,
  );
  const blocks = screen.root?.children ?? [];
  const above = blocks.map((block) =>
    typeof block === 'string' ? block : (StyleSheet.flatten(block.props.style as ViewStyle)?.marginTop ?? 0),
  );
  // The label and the block after it get 0; both members of the group get 12. `null` and the empty
  // string leave no wrapper.
  expect(above).toEqual([0, 0, 12, 12]);
});
