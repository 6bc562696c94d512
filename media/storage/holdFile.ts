const holders = new Map<string, number>();

/** Files that something still uses: no sweep deletes them. */
export const heldFiles = () => holders.keys();

/** Keeps a file from being swept until the returned function is called. */
export function holdFile(uri: string) {
  let isHeld = true;
  holders.set(uri, (holders.get(uri) ?? 0) + 1);
  return () => {
    if (!isHeld) return;
    isHeld = false;
    const left = holders.get(uri)! - 1;
    if (left) holders.set(uri, left);
    else holders.delete(uri);
  };
}
