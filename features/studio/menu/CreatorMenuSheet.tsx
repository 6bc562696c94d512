/*
 * Puts the menu in a sheet and passes `onClose` on as `onLeave`, so that choosing a tool also
 * closes the sheet.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import type { ShellMenuProps } from '@/shell/menu/ShellMenu';

import { CreatorMenu } from './CreatorMenu';

export function CreatorMenuSheet({ open, onClose }: ShellMenuProps) {
  const { manageTab } = useStrings();
  return (
    <Sheet open={open} onClose={onClose} title={manageTab.title} wide="drawer">
      <CreatorMenu onLeave={onClose} />
    </Sheet>
  );
}
