import { Children, type ReactNode } from 'react';

import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';

/** A card of rows whose hairlines begin behind the pictures. */
export const RowsCard = ({ children, foot }: { children: ReactNode; foot?: ReactNode }) => (
  <Card kind="list">
    {Children.map(children, (row, at) => (
      <>
        {at > 0 ? <Hair inset={78} /> : null}
        {row}
      </>
    ))}
    {foot}
  </Card>
);
