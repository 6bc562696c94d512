import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';

import { ModalWindow } from './ModalWindow';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('a closed window is gone, though the browser never tells the end of its fade', async () => {
  const root = createRoot(document.createElement('div'));
  const draw = (open: boolean) =>
    act(async () =>
      root.render(
        <ModalWindow open={open} animation="fade" onClose={() => undefined}>
          <Text>Pay now?</Text>
        </ModalWindow>,
      ),
    );
  await draw(true);
  expect(document.body.textContent).toContain('Pay now?');
  await draw(false);
  expect(document.body.textContent).not.toContain('Pay now?');
  await act(async () => root.unmount());
});
