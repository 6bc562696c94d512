import { render } from '@testing-library/react-native';
import { Text } from 'react-native';

import { HubFrame } from './HubFrame';

test('whoever listens on a phone hears what a card tells, not its title alone', async () => {
  const { getByRole } = await render(
    <HubFrame variant="chat" title="Night run" onOpen={() => undefined}>
      <Text>Night run</Text>
      <Text>Wed 7:30 pm · ₹199</Text>
    </HubFrame>,
  );
  expect(getByRole('link', { name: /₹199/ })).toBeTruthy();
});
