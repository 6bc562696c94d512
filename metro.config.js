const { dirname, resolve } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const addTexts = require('./scripts/bundler/addTexts');
const leanPart = require('./scripts/bundler/leanPart');
const listPages = require('./scripts/bundler/listPages');
const packFiles = require('./scripts/bundler/packFiles');

/**
 * The settings of this build, under the names that Metro writes into the code: its cache knows these apart,
 * so that several copies with different hosts can be built from one checkout.
 */
const settings = {
  EXPO_PUBLIC_API_URL: process.env.ZELMORA_API_URL,
  EXPO_PUBLIC_WEB_URL: process.env.ZELMORA_WEB_URL,
  EXPO_PUBLIC_GOOGLE_CLIENT_ID: process.env.ZELMORA_GOOGLE_CLIENT_ID,
  EXPO_PUBLIC_PRETEND_BIOMETRICS: process.env.ZELMORA_PRETEND_BIOMETRICS,
  EXPO_PUBLIC_TEST_PAGES: process.env.ZELMORA_TEST_PAGES,
};
for (const [name, value] of Object.entries(settings)) if (value) process.env[name] = value;

const config = getDefaultConfig(__dirname);
config.transformer.minifierPath = resolve(__dirname, 'scripts/bundler/minify.js');

/** For pictures of unfinished work: only the pages that import a missing file fail, not the whole build. */
function standInFor(name, { originModulePath }) {
  process.stderr.write(`missing: ${name} for ${originModulePath.slice(__dirname.length + 1)}\n`);
  return { type: 'sourceFile', filePath: resolve(__dirname, 'scripts/bundler/missingFile.js') };
}

/** The folder in which the router makes its pages: Metro resolves a name once for all files of a folder. */
const ROUTER = '/expo-router/build';
const STATE_FROM_PATH = resolve(__dirname, 'scripts/bundler/stateFromPath.js');

config.resolver.resolveRequest = (context, name, platform) => {
  const lean = platform === 'web' && leanPart(name, context.originModulePath);
  if (lean) return lean;
  if (name.endsWith('/fork/getStateFromPath') && context.originModulePath.includes(ROUTER))
    return { type: 'sourceFile', filePath: STATE_FROM_PATH };
  if (platform === 'web' && name === 'react' && dirname(context.originModulePath).endsWith(ROUTER))
    return { type: 'sourceFile', filePath: resolve(__dirname, 'scripts/bundler/reactForPages.js') };
  try {
    return context.resolveRequest(context, name, platform);
  } catch (error) {
    const isOurs = name.startsWith('.') || name.startsWith('@/');
    if (!process.env.ZELMORA_ALLOW_MISSING || !isOurs) throw error;
    return standInFor(name, context);
  }
};

const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (...given) => {
  const output = await customSerializer(...given);
  if (!output?.artifacts) return output;
  const packed = packFiles(await addTexts(output));
  return process.env.ZELMORA_TEST_PAGES ? listPages(packed) : packed;
};

module.exports = config;
