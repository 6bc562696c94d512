import type { ReactNode } from 'react';

/** What both forms of a sheet draw. */
export interface SheetContent {
  onClose: () => void;
  title?: string;
  subtitle?: string;
  titleAside?: ReactNode;
  closeButton?: boolean;
  /** Above the content; does not scroll. */
  header?: ReactNode;
  /** Under the content; does not scroll. */
  footer?: ReactNode;
  /** Takes all the height there is; its content scrolls by itself and stands close to the foot. */
  fill?: boolean;
  children?: ReactNode;
}
