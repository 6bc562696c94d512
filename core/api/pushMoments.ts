const MOMENT = /^\/v1\/join\/[^/]+$|\/join$|\/messages$/;

const listeners = new Set<() => void>();

/** Joining and sending a message: the points at which a person sees what notifications are good for. */
export function isPushMoment(method: string, url: string) {
  if (method.toUpperCase() !== 'POST') return false;
  try {
    return MOMENT.test(new URL(url, 'https://localhost').pathname);
  } catch {
    return false;
  }
}

export function onPushMoment(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function firePushMoment() {
  for (const listener of listeners) listener();
}
