import { spawn } from 'node:child_process';

export interface Outcome {
  ok: boolean;
  output: string;
}

/** Runs a program to its end and keeps what it says. */
export const runQuietly = (command: string, args: string[], env: Record<string, string> = {}, cwd?: string) =>
  new Promise<Outcome>((done) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr])
      stream.setEncoding('utf8').on('data', (text: string) => (output += text));
    child.once('error', (error) => done({ ok: false, output: `${output}${error.message}` }));
    child.once('close', (code) => done({ ok: code === 0, output }));
  });
