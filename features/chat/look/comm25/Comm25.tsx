import { Comm25Block2 } from './Comm25Block2';
import { Comm25Block6 } from './Comm25Block6';
import { Comm25Card } from './Comm25Card';
import { Comm25Header } from './Comm25Header';
import { Comm25Note } from './Comm25Note';
import type { Comm25Record } from './Comm25Record';
import { Comm25Section1 } from './Comm25Section1';

/** A channel with a post that waits for its time. */
export const Comm25 = (record: Comm25Record) => (
  <>
    <Comm25Header {...record} />
    <Comm25Block2 {...record} />
    <Comm25Card {...record} />
    <Comm25Section1 {...record} />
    <Comm25Note />
    <Comm25Block6 {...record} />
  </>
);
