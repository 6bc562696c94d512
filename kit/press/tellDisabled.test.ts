import type { ViewInstance } from 'react-native';

import { tellDisabled } from './tellDisabled.web';

test.each([
  ['gets the keys back that the browser took from it', false],
  ['leaves them where the person has gone meanwhile', true],
])('a button that has worked %s', (_, goesOn) => {
  const [button, other] = [document.createElement('button'), document.createElement('button')];
  document.body.append(button, other);
  button.focus();
  button.blur();
  tellDisabled(false, true, undefined)(button as unknown as ViewInstance);
  if (goesOn) other.focus();
  tellDisabled(false, false, undefined)(button as unknown as ViewInstance);
  expect(document.activeElement).toBe(goesOn ? other : button);
});
