import type { ComponentProps } from 'react';

import { DateTimeField } from '../fields/DateTimeField';

/** The date field of a form row. */
export const DateBox = ({ mode = 'date', ...rest }: Omit<ComponentProps<typeof DateTimeField>, 'bare'>) => (
  <DateTimeField {...rest} mode={mode} bare />
);
