import * as Notifications from 'expo-notifications';

/** Someone has tapped a notification. */
export interface NotificationTap {
  /** Of this one alone: the next about the same chat takes its place on the phone, and its identifier. */
  id: string;
  data: unknown;
}

export type NotificationPermission = 'granted' | 'undecided' | 'denied';

const permissionOf = ({ granted, canAskAgain }: Notifications.NotificationPermissionsStatus) => {
  if (granted) return 'granted';
  return canAskAgain ? 'undecided' : 'denied';
};

const tapOf = (response: Notifications.NotificationResponse | null): NotificationTap | null =>
  response && {
    id: `${response.notification.request.identifier} ${response.notification.date}`,
    data: response.notification.request.content.data,
  };

export const notificationPermission = async (): Promise<NotificationPermission> =>
  permissionOf(await Notifications.getPermissionsAsync());

/** Named in the app's config for all that comes: on any other channel, nothing shows over the app that is in front. */
const openChannel = () =>
  Notifications.setNotificationChannelAsync('default', {
    name: 'zelmora',
    importance: Notifications.AndroidImportance.HIGH,
  });

/** Shows the phone's own question, where it may still be asked. Android asks only for apps with a channel. */
export async function askForNotifications(): Promise<NotificationPermission> {
  await openChannel();
  return permissionOf(await Notifications.requestPermissionsAsync());
}

/** The address under which this phone takes notifications. Up to Android 12 nobody was asked before. */
export async function pushAddress() {
  await openChannel();
  return String((await Notifications.getDevicePushTokenAsync()).data);
}

/** What is sent to that address reaches nobody any more; the next one to ask gets a new one. Needs a network. */
export const endPushAddress = () => Notifications.unregisterForNotificationsAsync();

/** Takes what has come so far off the phone's list, and its lock screen. */
export const clearNotifications = () => Notifications.dismissAllNotificationsAsync().catch(() => undefined);

/** What comes while the app is open shows and rings as at any other time, unless its reader has it before them. */
export const ringUnless = (isSeen: (data: unknown) => boolean) =>
  Notifications.setNotificationHandler({
    handleNotification: async ({ request }) => {
      const isNews = !isSeen(request.content.data);
      return {
        shouldShowBanner: isNews,
        shouldShowList: isNews,
        shouldPlaySound: isNews,
        shouldSetBadge: isNews,
      };
    },
  });

/** The tap that started the app, if one did. */
export const launchTap = () => tapOf(Notifications.getLastNotificationResponse());

export function onNotificationTap(listener: (tap: NotificationTap) => void) {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
    const tap = tapOf(response);
    if (tap) listener(tap);
  });
  return () => subscription.remove();
}
