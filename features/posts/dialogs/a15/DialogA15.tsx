import { DialogA15Block3 } from './DialogA15Block3';
import { DialogA15Block4 } from './DialogA15Block4';
import { DialogA15Card } from './DialogA15Card';
import { DialogA15Header } from './DialogA15Header';
import type { DialogA15Record } from './DialogA15Record';

/** Whether to hide one member's posts, over their group. */
export const DialogA15 = (record: DialogA15Record) => (
  <>
    <DialogA15Header {...record} />
    <DialogA15Card {...record} />
    <DialogA15Block3 />
    <DialogA15Block4 {...record} />
  </>
);
