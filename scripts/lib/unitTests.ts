import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { dirname } from 'node:path';

import type { CheckResult } from './Check';
import { runQuietly } from './runQuietly';

const REPORT = '.cache/unit-tests.json';

/** More files than this do not fail because the machine was busy. */
const MOST_TRIED_AGAIN = 12;

interface Report {
  numPassedTests: number;
  numFailedTests: number;
  /** Files that broke before their first test. */
  numRuntimeErrorTestSuites: number;
  testResults: { name: string; status: string }[];
}

async function runJest(...options: string[]) {
  rmSync(REPORT, { force: true });
  // A test that fails leaves its platform running, and jest would wait for that for ever.
  const always = ['--silent', '--forceExit', '--json', `--outputFile=${REPORT}`];
  const run = await runQuietly('jest', [...always, ...options]);
  if (!existsSync(REPORT)) throw new Error(run.output);
  const report = JSON.parse(readFileSync(REPORT, 'utf8')) as Report;
  const failed = report.numFailedTests + report.numRuntimeErrorTestSuites;
  return {
    passed: report.numPassedTests,
    failed: failed || Number(!run.ok),
    files: report.testResults.filter(({ status }) => status === 'failed').map(({ name }) => name),
    output: failuresIn(run.output),
  };
}

/**
 * Half of the machine's cores: the builds run at the same time. A few files that fail beside them are tried once more
 * alone, and named in either case.
 */
export async function unitTests(): Promise<CheckResult> {
  mkdirSync(dirname(REPORT), { recursive: true });
  try {
    const first = await runJest('--maxWorkers=50%');
    if (!first.files.length || first.files.length > MOST_TRIED_AGAIN) return first;
    console.log(`needed a second try: ${first.files.join(', ')}\n${first.output}`);
    const again = await runJest('--runInBand', '--runTestsByPath', ...first.files);
    const passed = first.passed + first.failed - again.failed;
    return { passed, failed: again.failed, output: again.output };
  } catch (error) {
    return { passed: 0, failed: 1, output: String(error) };
  }
}

const failuresIn = (output: string) =>
  output.includes('Summary of all failing tests')
    ? output.slice(output.indexOf('Summary of all failing tests'))
    : output.replace(/^PASS .*\n/gm, '');
