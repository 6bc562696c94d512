import type { World } from '../world/World';

type Task = (world: World) => void;

const tasks: Task[] = [];

/** What happens by itself when its time comes: a scheduled post goes out, a held order lapses. */
export const everySecond = (task: Task, when?: 'first') =>
  void (when === 'first' ? tasks.unshift(task) : tasks.push(task));

export const runTasks: Task = (world) => tasks.forEach((task) => task(world));
