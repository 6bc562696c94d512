// A thread that asks the React Compiler which functions of the given sources it leaves out, and why.
const { parentPort, workerData } = require('node:worker_threads');

const { transformSync } = require('@babel/core');
const compiler = require('babel-plugin-react-compiler');

function skippedIn({ file, source }) {
  const skipped = [];
  const logger = {
    logEvent(_, { kind, detail, data }) {
      if (kind === 'PipelineError') skipped.push({ line: 1, why: data });
      if (kind === 'CompileError')
        skipped.push({ line: detail.primaryLocation()?.start?.line ?? 1, why: detail.reason });
    },
  };
  transformSync(source, {
    filename: file,
    configFile: false,
    babelrc: false,
    code: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
    plugins: [[compiler, { panicThreshold: 'none', noEmit: true, logger }]],
  });
  return skipped;
}

for (const asked of workerData) {
  // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a thread has none
  parentPort.postMessage({ file: asked.file, skipped: skippedIn(asked) });
}
