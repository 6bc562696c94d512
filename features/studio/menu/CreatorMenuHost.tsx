import { useLoadedPart } from '@/core/boot/useLoadedPart';
import type { ShellMenuProps } from '@/shell/menu/ShellMenu';

const load = () => import('./CreatorMenuSheet');

/** The creator's menu for the shell's rail; its code comes with the first press. */
export function CreatorMenuHost(props: ShellMenuProps) {
  const part = useLoadedPart(props.open, load);
  return part && <part.CreatorMenuSheet {...props} />;
}
