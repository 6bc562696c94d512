import { type Outcome, runQuietly } from './runQuietly';

export interface CheckResult {
  passed: number;
  failed: number;
  /** What to read when something failed. */
  output: string;
}

export const one = ({ ok, output }: Outcome): CheckResult => ({
  passed: ok ? 1 : 0,
  failed: ok ? 0 : 1,
  output,
});

/** A check that is one program, which ends with 0 when all is well. */
export const program =
  (command: string, ...args: string[]) =>
  async () =>
    one(await runQuietly(command, args));
