import { type ReactNode, useState, useTransition } from 'react';

import { useStrings } from '@/core/locale/useStrings';

import { Button } from '../buttons/Button';

interface FirstRowsProps<Row> {
  rows: readonly Row[];
  /** How many are drawn before anybody asks for more. */
  first?: number;
  /** Draws those that are shown. */
  children: (rows: readonly Row[]) => ReactNode;
}

/**
 * A long list amid a page that scrolls by itself. A phone stands still over hundreds of rows at once, so these come when
 * they are asked for: twice as many each time, between which the phone still answers.
 */
export function FirstRows<Row>({ rows, first = 50, children }: FirstRowsProps<Row>) {
  const { more } = useStrings().common;
  const [shown, setShown] = useState(first);
  const [isDrawing, draw] = useTransition();
  return (
    <>
      {children(rows.slice(0, shown))}
      {rows.length > shown ? (
        <Button
          variant="quiet"
          title={more}
          loading={isDrawing}
          onPress={() => draw(() => setShown(shown * 2))}
        />
      ) : null}
    </>
  );
}
