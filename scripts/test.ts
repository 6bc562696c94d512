import { checks } from './lib/checks';
import { installBrowser } from './lib/installBrowser';
import { runMain } from './lib/runMain';

async function run([name, check]: [string, (typeof checks)[string]]) {
  const began = Date.now();
  const result = await check().catch((error: Error) => ({ passed: 0, failed: 1, output: error.message }));
  const { passed, failed } = result;
  const seconds = ((Date.now() - began) / 1000).toFixed(1);
  console.log(`${failed ? '✗' : '✓'} ${name}: ${passed} passed, ${failed} failed (${seconds} s)`);
  return { name, ...result };
}

/** `npm test` runs every check; `npm test types lint` only these. */
async function main() {
  const words = process.argv.slice(2);
  const chosen = Object.entries(checks).filter(
    ([name]) => !words.length || words.some((word) => name.includes(word)),
  );
  await installBrowser();
  // The browsers get the machine to themselves: beside the builds they wait longer than a person would.
  const results = await Promise.all(chosen.filter(([name]) => name !== 'journeys').map(run));
  results.push(...(await Promise.all(chosen.filter(([name]) => name === 'journeys').map(run))));
  for (const { name, failed, output } of results)
    if (failed) console.log(`\n--- ${name} ---\n${output.trim()}`);

  const sum = (field: 'passed' | 'failed') => results.reduce((total, result) => total + result[field], 0);
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
  process.exit(sum('failed') || !sum('passed') ? 1 : 0);
}

runMain(main);
