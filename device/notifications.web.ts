import type { NotificationPermission, NotificationTap } from './notifications';

/** Pages get no notifications: nobody is asked, and nothing is tapped. */
export const notificationPermission = async (): Promise<NotificationPermission> => 'denied';

export const askForNotifications = async (): Promise<NotificationPermission> => 'denied';

export const pushAddress = (): Promise<string> => Promise.reject(new Error('A page takes no notifications'));

export const endPushAddress = async (): Promise<void> => undefined;

export const clearNotifications = async (): Promise<void> => undefined;

export const ringUnless = (_isSeen: (data: unknown) => boolean): void => undefined;

export const launchTap = (): NotificationTap | null => null;

export const onNotificationTap = (_listener: (tap: NotificationTap) => void) => () => undefined;
