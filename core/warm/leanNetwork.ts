interface Connection {
  saveData?: boolean;
  effectiveType?: string;
}

/** Whether a connection is too slow, or its owner too thrifty, for anything that is not needed. */
export const isLean = (connection?: Connection | null) =>
  connection?.saveData === true || ['2g', 'slow-2g'].includes(connection?.effectiveType ?? '');

export const leanNetwork = () =>
  isLean((globalThis.navigator as { connection?: Connection } | undefined)?.connection);
