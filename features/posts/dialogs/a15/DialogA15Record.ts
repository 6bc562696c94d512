import type { ButtonProps } from '@/kit/buttons/Button';

type Action = () => void;

/** A group's page on which one member's posts are about to be hidden. */
export interface DialogA15Record {
  /** The group and its community. */
  title?: string;
  subPart?: string;
  /** The member's initials and name, the time of the post, and its words. */
  av?: string;
  h?: string;
  m?: string;
  body?: string;
  dialogOpen?: boolean;
  /** The member's first name. */
  dialogTitlePart?: string;
  dialogBody?: string;
  /** What the confirming button says. */
  hideHisPosts?: string;
  onBack?: Action;
  onHeaderMore?: Action;
  onCloseDialog?: Action;
  onHideHisPosts?: Action;
  onCancel?: Action;
  /** Laid over the settings of the two buttons. */
  buttons?: Partial<Record<'onHideHisPosts' | 'onCancel', Partial<ButtonProps>>>;
}
