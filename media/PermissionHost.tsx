import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { usePermissionStore } from './permissions/permissionStore';

const loadWindows = () => import('./permissions/PermissionWindows');

/** Explains a permission before the phone asks for it, and helps when one is missing. */
export function PermissionHost() {
  const wanted = usePermissionStore(({ explain, saveDenied, photos }) =>
    Boolean(explain ?? saveDenied ?? photos),
  );
  const part = useLoadedPart(wanted, loadWindows);
  return part ? <part.PermissionWindows /> : null;
}
