import type { ReactNode } from 'react';

import { Dialog } from './Dialog';
import type { AnyIconName } from '../icons/AnyIcon';
import { ModalWindow } from './ModalWindow';

interface ModalDialogProps {
  open: boolean;
  /** The system's back; the dialog's own buttons close it otherwise. */
  onClose: () => void;
  title: string;
  body?: ReactNode;
  icon?: AnyIconName;
  content?: ReactNode;
  children?: ReactNode;
}

/** A question in a window of its own. */
export const ModalDialog = ({ open, onClose, ...dialog }: ModalDialogProps) => (
  <ModalWindow open={open} label={dialog.title} onClose={onClose} animation="fade">
    <Dialog inline {...dialog} />
  </ModalWindow>
);
