import { Fragment } from 'react';

import { Text } from '@/kit/text/Text';

/** Explains terms, each on a line of its own. */
export const Words = ({ rows }: { rows: readonly (readonly [label: string, text: string])[] }) => (
  <Text variant="m">
    {rows.map(([label, text], at) => (
      <Fragment key={label}>
        {at > 0 ? '\n' : null}
        <Text variant="m" weight="bold">
          {label}
        </Text>{' '}
        {text}
      </Fragment>
    ))}
  </Text>
);
