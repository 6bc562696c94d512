import { Comm42Block4 } from './Comm42Block4';
import { Comm42Card } from './Comm42Card';
import { Comm42Empty } from './Comm42Empty';
import { Comm42Header } from './Comm42Header';
import type { Comm42Record } from './Comm42Record';

/** A new group that nobody has written in. */
export const Comm42 = (record: Comm42Record) => (
  <>
    <Comm42Header {...record} />
    <Comm42Card {...record} />
    <Comm42Empty />
    <Comm42Block4 {...record} />
  </>
);
