import type { ComponentProps } from 'react';

import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';

/** A page of a program or a test: its blocks in a column, over what can be done now. */
export const ProgramActionScreen = ({ children, ...rest }: ComponentProps<typeof ActionScreen>) => (
  <ActionScreen {...rest}>
    <Stack style={{ paddingTop: 12 }}>{children}</Stack>
  </ActionScreen>
);
