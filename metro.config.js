const { getDefaultConfig } = require('expo/metro-config');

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

/** For pictures of unfinished work: only the pages that import a missing file fail, not the whole build. */
if (process.env.ZELMORA_ALLOW_MISSING) {
  config.resolver.resolveRequest = (context, name, platform) => {
    try {
      return context.resolveRequest(context, name, platform);
    } catch (error) {
      if (!name.startsWith('.') && !name.startsWith('@/')) throw error;
      process.stderr.write(`missing: ${name} for ${context.originModulePath.slice(__dirname.length + 1)}\n`);
      return { type: 'sourceFile', filePath: `${__dirname}/scripts/lib/missingFile.js` };
    }
  };
}

module.exports = config;
