interface ClickLike {
  target?: unknown;
  currentTarget?: unknown;
}

/** True for a click that reached a pressable from outside it, as from a dialog that its component opened. */
export function clickFromElsewhere({ target, currentTarget }: ClickLike) {
  if (!target || !currentTarget) return false;
  const { contains } = currentTarget as { contains?: unknown };
  return typeof contains === 'function' && !contains.call(currentTarget, target);
}
