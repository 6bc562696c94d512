import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';

import { version } from 'babel-plugin-react-compiler/package.json';

const FOLDERS = ['screens', 'features', 'auth', 'shell', 'media', 'kit', 'core', 'device'];
const MEMORY = '.cache/compiler.json';
/** A thread needs a second to begin. */
const WORTH_A_THREAD = 60;

const WHAT_TO_DO = `
What the React Compiler skips is drawn anew at every step, with all below it. Say the same in another way:
- \`finally\`, \`import()\`, a choice inside a \`try\`: in a function outside of the component, or \`.finally(…)\`
- \`{ [a ? 'left' : 'right']: 0 }\`: \`a ? { left: 0 } : { right: 0 }\`
- \`{ on = count > 0 }\` among the parameters: \`on ?? count > 0\` where it is used
- \`ref.current ??= x\`: an \`if\`
- a "hoisted function", which calls itself or comes later: \`const again = () => …\`
- "refs during render": take apart what the hook answers, \`const { ref, scale } = …\`
What must run at each drawing says 'use no memo' in its first line.`;

interface Skipped {
  line: number;
  why: string;
}

interface Source {
  file: string;
  source: string;
  hash: string;
}

const sources = (): Source[] =>
  FOLDERS.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((name) => /\.tsx?$/.test(name) && !/\.test\.tsx?$/.test(name))
      .map((name) => join(folder, name)),
  ).map((file) => {
    const source = readFileSync(file, 'utf8');
    return {
      file,
      source,
      hash: createHash('sha1').update(version).update(file).update(source).digest('hex'),
    };
  });

const ask = (asked: Source[], onAnswer: (file: string, skipped: Skipped[]) => void) =>
  new Promise<void>((done, fail) => {
    const thread = new Worker('./scripts/lib/askCompiler.js', { workerData: asked, execArgv: [] });
    thread.on('message', ({ file, skipped }) => onAnswer(file, skipped));
    thread.once('error', fail);
    thread.once('exit', () => done());
  });

/** Components and hooks that the React Compiler skips. Only what has changed since the last time is looked at. */
export async function compilerFaults(): Promise<string[]> {
  const known = existsSync(MEMORY)
    ? (JSON.parse(readFileSync(MEMORY, 'utf8')) as Record<string, Skipped[]>)
    : {};
  const all = sources();
  const hashes = new Map(all.map(({ file, hash }) => [file, hash]));
  const fresh = all.filter(({ hash }) => !known[hash]);
  const threads = Math.min(availableParallelism(), Math.ceil(fresh.length / WORTH_A_THREAD));
  await Promise.all(
    Array.from({ length: threads }, (_, at) =>
      ask(
        fresh.filter((_source, index) => index % threads === at),
        (file, skipped) => (known[hashes.get(file)!] = skipped),
      ),
    ),
  );
  mkdirSync('.cache', { recursive: true });
  writeFileSync(MEMORY, JSON.stringify(Object.fromEntries(all.map(({ hash }) => [hash, known[hash]]))));
  const faults = all.flatMap(({ file, hash }) =>
    known[hash]!.map(({ line, why }) => `${file}:${line}: ${why}`),
  );
  return faults.length ? [...faults, WHAT_TO_DO] : [];
}
