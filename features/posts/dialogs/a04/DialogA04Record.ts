import type { ButtonProps } from '@/kit/buttons/Button';

type Action = () => void;

/** A group's page on which one's own post is about to be deleted. */
export interface DialogA04Record {
  /** The group and its community. */
  title?: string;
  subPart?: string;
  authorPhoto?: string;
  /** Who wrote the post, when, and its words. */
  h?: string;
  m?: string;
  body?: string;
  dialogOpen?: boolean;
  /** How many comments go with the post. */
  dialogBodyPart?: string;
  /** In place of the dialog's own words, for what is no post with several comments. */
  dialogTitle?: string;
  dialogBody?: string;
  onBack?: Action;
  onCloseDialog?: Action;
  onDeletePost?: Action;
  onKeepIt?: Action;
  /** Laid over the settings of the two buttons. */
  buttons?: Partial<Record<'onDeletePost' | 'onKeepIt', Partial<ButtonProps>>>;
}
