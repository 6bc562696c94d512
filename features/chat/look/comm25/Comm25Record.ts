import type { ButtonProps } from '@/kit/buttons/Button';

type Action = () => void;

/** What a channel with posts that wait for their time shows. */
export interface Comm25Record {
  title?: string;
  subPart?: string;
  onBack?: Action;
  onHeaderMore?: Action;
  /** The pinned post: its heading and its words. */
  div?: string;
  m?: string;
  onBanner?: Action;
  /** The post that is out. */
  imageAstroCreator?: string | null;
  h?: string;
  m2?: string;
  body?: string;
  /** The post that waits. Only the first of several has the heading above it. */
  first?: boolean;
  note?: string;
  imageAstroCreator2?: string | null;
  h2?: string;
  type?: string;
  body2?: string;
  edit?: string;
  postNow?: string;
  cancel?: string;
  onEdit?: Action;
  onPostNow?: Action;
  onCancel?: Action;
  buttons?: Partial<Record<'onEdit' | 'onPostNow' | 'onCancel', Partial<ButtonProps>>>;
  onHeaderPlus?: Action;
  onHeaderClock?: Action;
}
