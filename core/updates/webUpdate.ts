import { create } from 'zustand';

/** Whether a new version of the page waits, and whether the person wants to hear of it. */
export const useWebUpdate = create(() => ({ ready: false, dismissed: false }));

interface Page {
  os: string;
  dev: boolean;
  hasWorker: boolean;
  saveData: boolean;
  protocol: string;
  hostname: string;
}

const LOCAL = ['localhost', '127.0.0.1'];

/** Browsers run workers only for safe addresses, and nobody who saves data wants the app fetched ahead. */
export const canUseWorker = ({ os, dev, hasWorker, saveData, protocol, hostname }: Page) =>
  os === 'web' && !dev && hasWorker && !saveData && (protocol === 'https:' || LOCAL.includes(hostname));

export const updateWaiting = (registration: { waiting: unknown } | undefined, flag: boolean) =>
  Boolean(registration?.waiting) && flag;

/** A page that was there before the new version reloads for it once. */
export const shouldReload = (isNew: unknown, reloadedFor: string | null, version: string | null) =>
  isNew === false && version !== null && reloadedFor !== version;
