import { SignOutDialog } from '@/auth/SignOutDialog';

import type { SettingsDialog } from './useWideRows';

interface SettingsDialogsProps {
  dialog: SettingsDialog | null;
  onClose: () => void;
}

/** The questions that settings ask without leaving their page. */
export const SettingsDialogs = ({ dialog, onClose }: SettingsDialogsProps) => (
  <SignOutDialog open={dialog === 'signOut'} onClose={onClose} />
);
