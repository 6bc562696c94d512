/*
 * Starts the service, prints its address and sign-ins as one line of JSON, and stops it on SIGINT
 * or SIGTERM before exiting; a failed start exits with 1.
 */
import { startService } from './startService';
import { signIns } from './world/people';

/** `tsx service/main.ts [port]` or PORT; else the next free port. */
async function main() {
  const wanted = process.argv[2] ?? process.env.PORT;
  const { url, stop } = await startService({ port: wanted ? Number(wanted) : undefined });
  console.log(JSON.stringify({ url, signIns }));
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.on(signal, () => void stop().then(() => process.exit(0)));
}

main().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
