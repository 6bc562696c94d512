import type { ComponentProps } from 'react';

import { MutedNote } from '@/features/moderation/MutedNote';

import { FootBox } from './FootBox';

/** Stands in the composer's place while somebody may not write. */
export const MutedBar = (props: ComponentProps<typeof MutedNote>) => (
  <FootBox>
    <MutedNote {...props} />
  </FootBox>
);
