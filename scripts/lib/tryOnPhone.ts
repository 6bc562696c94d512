import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { demoId } from '@/service/frame/ids';
import { startService } from '@/service/startService';

import { API_HOST } from './hosts';
import { signInOf } from './people';
import { type Outcome, runQuietly } from './runQuietly';

const FOLDER = '.cache/phone';
const SCRIPTS = join(FOLDER, '_expo/static/js/android');

/** Somebody signs in with the installed app, writes in a chat and pays for a group: by its own code, on a pretend phone. */
export async function tryOnPhone(): Promise<Outcome> {
  rmSync(FOLDER, { recursive: true, force: true });
  const given = ['export', '-p', 'android', '--no-bytecode', '--no-minify', '--output-dir', FOLDER];
  const built = await runQuietly('expo', given, { CI: '1', ZELMORA_API_URL: `http://${API_HOST}` });
  if (!built.ok) return built;
  const { port, stop } = await startService();
  try {
    const { phone, password } = signInOf('member');
    const task = {
      bundle: join(
        SCRIPTS,
        readdirSync(SCRIPTS).find((name) => name.endsWith('.js'))!,
      ),
      hosts: { [API_HOST]: `127.0.0.1:${port}` },
      chat: `/community/${demoId('community riverside')}/groups/${demoId('group riverside stall')}`,
      plan: `/buy/${demoId('product riverside squad')}`,
      number: phone.slice(3),
      password,
    };
    return await runQuietly(process.execPath, ['scripts/phone/tryPhone.js', JSON.stringify(task)]);
  } finally {
    await stop();
  }
}
