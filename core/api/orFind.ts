import { isUnclear } from './isUnclear';

/** Makes something; when the answer is lost, it may have arrived all the same and is looked for. */
export async function orFind<Made>(make: () => Promise<Made>, find: () => Promise<Made | undefined>) {
  try {
    return await make();
  } catch (error) {
    const made = isUnclear(error) ? await find().catch(() => undefined) : undefined;
    if (!made) throw error;
    return made;
  }
}
