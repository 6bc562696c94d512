import { checks } from './lib/checks';
import { installBrowser } from './lib/installBrowser';
import { runMain } from './lib/runMain';

/** `npm test` runs every check side by side; `npm test types lint` only these. */
async function main() {
  const words = process.argv.slice(2);
  const chosen = Object.entries(checks).filter(
    ([name]) => !words.length || words.some((word) => name.includes(word)),
  );
  await installBrowser();
  const results = await Promise.all(
    chosen.map(async ([name, check]) => {
      const began = Date.now();
      const result = await check().catch((error: Error) => ({ passed: 0, failed: 1, output: error.message }));
      const { passed, failed } = result;
      const seconds = ((Date.now() - began) / 1000).toFixed(1);
      console.log(`${failed ? '✗' : '✓'} ${name}: ${passed} passed, ${failed} failed (${seconds} s)`);
      return { name, ...result };
    }),
  );
  for (const { name, failed, output } of results)
    if (failed) console.log(`\n--- ${name} ---\n${output.trim()}`);

  const sum = (field: 'passed' | 'failed') => results.reduce((total, result) => total + result[field], 0);
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
  process.exit(sum('failed') || !sum('passed') ? 1 : 0);
}

runMain(main);
