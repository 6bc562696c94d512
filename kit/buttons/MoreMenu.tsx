/*
 * Shows a list of actions in a sheet, after wrapping each action so that it shuts the sheet first.
 */
import { Sheet } from '../sheet/Sheet';
import { SheetList, type SheetListItem } from '../sheet/SheetList';

interface MoreMenuProps {
  open: boolean;
  onClose: () => void;
  title?: string;
  items: SheetListItem[];
}

/** A screen's further actions. The menu closes before the chosen one runs. */
export function MoreMenu({ open, onClose, title, items }: MoreMenuProps) {
  // An item without an action stays without one; the caller's items are copied, not changed.
  const closing = items.map(({ onPress, ...item }) => ({
    ...item,
    onPress:
      onPress &&
      (() => {
        onClose();
        onPress();
      }),
  }));
  return (
    <Sheet open={open} onClose={onClose} title={title} wide="menu" wideWidth={320} wideBare>
      <SheetList items={closing} />
    </Sheet>
  );
}
