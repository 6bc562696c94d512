import * as BackgroundTask from 'expo-background-task';
import * as TaskManager from 'expo-task-manager';

/** Says what the phone runs under this name from time to time. It counts as failed only when it throws. */
export function definePeriodicTask(name: string, run: () => Promise<unknown>) {
  TaskManager.defineTask(name, async () => {
    try {
      await run();
      return BackgroundTask.BackgroundTaskResult.Success;
    } catch {
      return BackgroundTask.BackgroundTaskResult.Failed;
    }
  });
}

export const isTaskRegistered = (name: string): Promise<boolean> => TaskManager.isTaskRegisteredAsync(name);

/** Whether the phone lets apps work in the background. */
export const periodicTasksAvailable = async () =>
  (await BackgroundTask.getStatusAsync()) === BackgroundTask.BackgroundTaskStatus.Available;

export const registerPeriodicTask = (name: string, everyMinutes: number): Promise<void> =>
  BackgroundTask.registerTaskAsync(name, { minimumInterval: everyMinutes });

export const unregisterPeriodicTask = (name: string): Promise<void> =>
  BackgroundTask.unregisterTaskAsync(name);
