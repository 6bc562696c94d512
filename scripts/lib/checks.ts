import { runJourneys } from '@/journeys/frame/runJourneys';

import { buildWeb } from './buildWeb';
import { type CheckResult, one, program } from './Check';
import { compilerFaults } from './compilerFaults';
import { folderFaults } from './folderFaults';
import { runQuietly } from './runQuietly';
import { scriptSizes } from './scriptSizes';
import { sharedRun } from './sharedRun';
import { tryOnPhone } from './tryOnPhone';
import { unitTests } from './unitTests';

async function folders(): Promise<CheckResult> {
  const faults = folderFaults();
  return one({ ok: !faults.length, output: faults.join('\n') });
}

async function skippedByCompiler(): Promise<CheckResult> {
  const faults = await sharedRun('compiler', compilerFaults);
  return one({ ok: !faults.length, output: faults.join('\n') });
}

const webBuild = async () =>
  one(
    await buildWeb().then(
      () => ({ ok: true, output: '' }),
      (error: Error) => ({ ok: false, output: error.message }),
    ),
  );

const MOST_KB_UNTIL_HOME = 500;

async function size() {
  const { untilHome } = scriptSizes((await buildWeb()).folder);
  const output = `${untilHome.toFixed(1)} kB of script come until home is drawn; ${MOST_KB_UNTIL_HOME} may.`;
  return one({ ok: untilHome <= MOST_KB_UNTIL_HOME, output });
}

async function journeys(): Promise<CheckResult> {
  const results = await runJourneys((await buildWeb()).folder);
  const faults = results.filter(({ fault }) => fault);
  return {
    passed: results.length - faults.length,
    failed: faults.length,
    output: faults.map(({ name, fault }) => `${name}\n${fault}`).join('\n\n'),
  };
}

const androidBundle = async () =>
  one(await runQuietly('expo', ['export', '-p', 'android', '--output-dir', '.cache/android'], { CI: '1' }));

/** Everything that must hold before a change is done. */
export const checks: Record<string, () => Promise<CheckResult>> = {
  types: () =>
    sharedRun(
      'types',
      program('tsc', '-p', '.', '--incremental', '--tsBuildInfoFile', '.cache/types.tsbuildinfo'),
    ),
  format: program('oxfmt', '--check', '.'),
  lint: program('oxlint', '--deny-warnings'),
  'lint compiler': skippedByCompiler,
  folders,
  'unit tests': unitTests,
  'web build': webBuild,
  size,
  'android bundle': androidBundle,
  'pretend phone': async () => one(await tryOnPhone()),
  journeys,
};
