/*
 * Starts the platform and the app, prints how to reach them, and stays until the app ends. The
 * platform comes first because the app needs its address.
 */
import { startService } from '@/service/startService';
import { signIns } from '@/service/world/people';

import { runMain } from './lib/runMain';
import { startMetro } from './lib/startMetro';

/**
 * '8080' becomes 8080; an unset or empty setting leaves the port open.
 */
const portIn = (setting?: string) => (setting ? Number(setting) : undefined);

/** The app for development, with a platform of its own unless `ZELMORA_API_URL` names another. */
async function main() {
  console.log('Starting Zelmora …');
  const elsewhere = process.env.ZELMORA_API_URL;
  const platform = elsewhere ? undefined : await startService({ port: portIn(process.env.ZELMORA_API_PORT) });
  const app = await startMetro(
    platform ? { ZELMORA_API_URL: platform.url } : {},
    portIn(process.env.ZELMORA_PORT),
  );
  // The app's address is known only now, so the platform receives it afterwards.
  if (platform) platform.service.appUrl = app.url;
  // Stops the app before the platform it talks to. With a platform from elsewhere there is nothing
  // more to stop.
  const stop = async () => {
    app.stop();
    await platform?.stop();
    process.exit(0);
  };
  process.once('SIGINT', stop).once('SIGTERM', stop);
  await app.warm();

  const rows = signIns.map(
    ({ who, phone, password }) => `  ${who.padEnd(16)} ${phone}  ${password ?? 'one-time code'}`,
  );
  console.log(`\nZelmora is ready:  ${app.url}\nPlatform:          ${platform?.url ?? elsewhere}\n`);
  if (platform) console.log(`Sign in as (the one-time code is 123456)\n${rows.join('\n')}\n`);
  console.log('Ctrl+C ends it.\n');
  await app.ended;
}

runMain(main);
