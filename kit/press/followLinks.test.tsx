import { act, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';

import { ScaledText } from '../text/ScaledText';
import { Press } from './Press';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const pressed = jest.fn();

test.each<[string, number, ReactNode]>([
  ['a card that opens', 1, <Press key="card" role="link" onPress={pressed} />],
  [
    'words that lead on',
    1,
    <ScaledText key="words" role="link" onPress={pressed}>
      Sign in
    </ScaledText>,
  ],
  // The browser follows these by itself.
  [
    'a link with an address',
    0,
    <ScaledText key="address" role="link" {...{ href: '#x', onPress: pressed }} />,
  ],
])('Enter on %s presses it %i times, however long it is held', async (_, times, link) => {
  const page = document.body.appendChild(document.createElement('div'));
  const root = createRoot(page);
  await act(async () => root.render(link));
  const key = (type: string, repeat = false) =>
    act(async () =>
      page
        .querySelector('[role=link]')!
        .dispatchEvent(new KeyboardEvent(type, { key: 'Enter', repeat, bubbles: true, cancelable: true })),
    );
  await key('keydown');
  await key('keydown', true);
  await key('keyup');
  expect(pressed).toHaveBeenCalledTimes(times);
  await act(async () => root.unmount());
  pressed.mockClear();
});
