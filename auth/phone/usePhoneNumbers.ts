import { useSyncExternalStore } from 'react';

type PhoneNumbers = typeof import('./phoneNumbers');

let loaded: PhoneNumbers | null = null;
let loading: Promise<PhoneNumbers> | undefined;
const listeners = new Set<() => void>();

/** The numbering plans of all countries are large: they come when a number is first typed. */
export const loadPhoneNumbers = () =>
  (loading ??= import('./phoneNumbers').then(
    (module) => {
      loaded = module;
      for (const listener of listeners) listener();
      return module;
    },
    (error: unknown) => {
      loading = undefined;
      throw error;
    },
  ));

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The phone number routines, or null while they are not here. */
export const usePhoneNumbers = () =>
  useSyncExternalStore(
    subscribe,
    () => loaded,
    () => null,
  );
