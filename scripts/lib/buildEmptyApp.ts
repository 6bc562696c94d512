import { runQuietly } from './runQuietly';

const FOLDER = '.cache/empty-web';

/** The same packages without an app in them: what any app of this kind costs at least. */
export async function buildEmptyApp(): Promise<string> {
  const { ok, output } = await runQuietly(
    'expo',
    ['export', '-p', 'web', '--output-dir', `../../${FOLDER}`],
    { CI: '1' },
    'scripts/emptyApp',
  );
  if (!ok) throw new Error(`The empty app does not build.\n${output}`);
  return FOLDER;
}
