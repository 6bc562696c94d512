import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';

const { NewData, NoData, Failed } = Notifications.BackgroundNotificationTaskResult;

/** Says what runs when a notification with data arrives. It tells whether that brought anything new. */
export function definePushTask(name: string, run: (notification: unknown) => Promise<boolean>) {
  TaskManager.defineTask(name, async ({ data, error }) => {
    if (error) return Failed;
    try {
      return (await run(data)) ? NewData : NoData;
    } catch {
      return Failed;
    }
  });
}

export const registerPushTask = (name: string): Promise<unknown> => Notifications.registerTaskAsync(name);

export const unregisterPushTask = (name: string): Promise<unknown> => Notifications.unregisterTaskAsync(name);
