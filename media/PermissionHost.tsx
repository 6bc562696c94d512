/** Explains a permission before the phone asks for it. */
export function PermissionHost() {
  return null;
}
