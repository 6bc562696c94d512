/*
 * Checks that the row acts as a button exactly when some option differs from the current value,
 * even if there is just one option.
 */
import { render, screen } from '@testing-library/react-native';

import { PickRow } from './PickRow';

const options = [{ key: 'updates', label: 'Updates' }];

test.each([
  ['the only choice, when what was chosen is gone', 'archived', true],
  ['nothing, when the only choice stands already', 'updates', false],
])('a row opens %s', async (_, value, opens) => {
  await render(<PickRow label="Group" value={value} options={options} onPick={jest.fn()} />);
  expect(screen.queryByRole('button', { name: /^Group/ }) !== null).toBe(opens);
});
