import type { ComponentType } from 'react';

export interface ShellMenuProps {
  open: boolean;
  onClose: () => void;
}

/** A menu that the app's layout gives to the shell, which knows no feature. */
export type ShellMenu = ComponentType<ShellMenuProps>;
