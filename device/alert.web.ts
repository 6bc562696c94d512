import { create } from 'zustand';
import type { AlertButton, AlertSpec } from './alert';

/** A browser has no alert with buttons of our own: the app draws them, the newest on top. */
export const useAlerts = create<{ open: readonly AlertSpec[] }>(() => ({ open: [] }));

export const closeAlert = (alert: AlertSpec) =>
  useAlerts.setState(({ open }) => ({ open: open.filter((each) => each !== alert) }));

export const showAlert = (title: string, message: string | null | undefined, buttons: AlertButton[]) =>
  useAlerts.setState(({ open }) => ({ open: [...open, { title, message, buttons }] }));
