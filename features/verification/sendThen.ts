import { reasonOf } from '@/core/api/errorText';

/** Why something failed: the platform's reason or our own; `fallback` where neither has words for people. */
export const failureText = (error: unknown, fallback: string) => reasonOf(error) ?? fallback;

/** Runs something and tells how it went; `fallback` is for failures that have no words. */
export async function sendThen(
  work: () => Promise<unknown>,
  done: () => void,
  failed: (message: string) => void,
  fallback: string,
) {
  try {
    await work();
  } catch (error) {
    failed(failureText(error, fallback));
    return;
  }
  done();
}
