import { DialogA04Block3 } from './DialogA04Block3';
import { DialogA04Block4 } from './DialogA04Block4';
import { DialogA04Card } from './DialogA04Card';
import { DialogA04Header } from './DialogA04Header';
import type { DialogA04Record } from './DialogA04Record';

/** Whether to delete a post that has comments, over its group. */
export const DialogA04 = (record: DialogA04Record) => (
  <>
    <DialogA04Header {...record} />
    <DialogA04Card {...record} />
    <DialogA04Block3 />
    <DialogA04Block4 {...record} />
  </>
);
