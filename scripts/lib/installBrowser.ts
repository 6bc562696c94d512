import { findChromium } from './findChromium';
import { runQuietly } from './runQuietly';

const hasHindiFont = async () => {
  const { ok, output } = await runQuietly('fc-list', [':lang=hi', 'family']);
  return ok && output.trim() !== '';
};

/** Brings a browser and a font for Hindi where Debian's packages can be installed; elsewhere people have their own. */
export async function installBrowser() {
  const missing = [
    ...(findChromium() ? [] : ['chromium']),
    ...((await hasHindiFont()) ? [] : ['fonts-noto-core']),
  ];
  if (!missing.length || process.getuid?.() !== 0) return;
  console.log(`Installing ${missing.join(' and ')} …`);
  await runQuietly('apt-get', ['update']);
  const { ok, output } = await runQuietly(
    'apt-get',
    ['install', '-y', '--no-install-recommends', ...missing],
    {
      DEBIAN_FRONTEND: 'noninteractive',
    },
  );
  if (!ok) console.log(output);
}
