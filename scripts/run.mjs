// Runs one of the project's commands: `node scripts/run.mjs start`. Needs nothing but npm and an older Node:
// it installs what is missing and hands over to the Node that the project brings.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = resolve(fileURLToPath(import.meta.url), '../..');
const packagesIn = (file) =>
  existsSync(join(root, file)) ? JSON.parse(readFileSync(join(root, file), 'utf8')).packages : {};

function isInstalled() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional, devOptional, peer }]) =>
      !path || optional || devOptional || peer || installed[path]?.version === version,
  );
}

if (!isInstalled()) {
  const command = existsSync(join(root, 'node_modules')) ? 'install' : 'ci';
  console.log('Installing packages (a minute or two, once) …');
  const { status } = spawnSync('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

const binaries = [join(root, 'node_modules/node/bin'), join(root, 'node_modules/.bin')];
const [command, ...rest] = process.argv.slice(2);
const child = spawn(join(binaries[0], 'node'), ['--import', 'tsx', `scripts/${command}.ts`, ...rest], {
  cwd: root,
  stdio: 'inherit',
  env: {
    ...process.env,
    PATH: [...binaries, process.env.PATH].join(delimiter),
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
});
// Ctrl+C reaches the command by itself; this process waits until it has cleaned up.
process.on('SIGINT', () => undefined);
process.on('SIGTERM', () => child.kill('SIGTERM'));
child.on('exit', (code, signal) => process.exit(signal ? 1 : code));
