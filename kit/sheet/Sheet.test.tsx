import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Text } from 'react-native';

import { Sheet } from './Sheet';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('a sheet is out of sight while another page lies over its own, and there again after that', async () => {
  const root = createRoot(document.createElement('div'));
  const draw = (isInFront: boolean) =>
    act(async () =>
      root.render(
        <IsFocusedContext value={isInFront}>
          <Sheet open onClose={() => undefined}>
            <Text>Pay now?</Text>
          </Sheet>
        </IsFocusedContext>,
      ),
    );
  await draw(true);
  expect(document.body.textContent).toContain('Pay now?');
  await draw(false);
  expect(document.body.textContent).not.toContain('Pay now?');
  await draw(true);
  expect(document.body.textContent).toContain('Pay now?');
  await act(async () => root.unmount());
});
