import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { dirname } from 'node:path';

import type { CheckResult } from './Check';
import { runQuietly } from './runQuietly';

const REPORT = '.cache/unit-tests.json';

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  /** Files that broke before their first test. */
  numRuntimeErrorTestSuites: number;
}

/** Half of the machine's cores: the builds run at the same time. */
export async function unitTests(): Promise<CheckResult> {
  rmSync(REPORT, { force: true });
  mkdirSync(dirname(REPORT), { recursive: true });
  const { ok, output } = await runQuietly(
    'jest',
    ['--silent', '--json', `--outputFile=${REPORT}`, '--maxWorkers=50%'],
    { TZ: 'Asia/Kolkata' },
  );
  try {
    const report = JSON.parse(readFileSync(REPORT, 'utf8')) as Report;
    const failed = report.numFailedTests + report.numRuntimeErrorTestSuites;
    return { passed: report.numPassedTests, failed: failed || Number(!ok), output: failuresIn(output) };
  } catch {
    return { passed: 0, failed: 1, output };
  }
}

const failuresIn = (output: string) =>
  output.includes('Summary of all failing tests')
    ? output.slice(output.indexOf('Summary of all failing tests'))
    : output.replace(/^PASS .*\n/gm, '');
