const firstPages = require('./firstPages');

/** For builds that are tested: `pages.json` says which files each page loads, so that they can be weighed. */
module.exports = function listPages({ artifacts, assets }) {
  const main = artifacts.find(({ metadata }) => metadata?.entryChunks);
  if (!main) return { artifacts, assets };
  const { entryChunks: pages, requires } = main.metadata;
  const source = JSON.stringify({ first: [...requires, main.filename], ...firstPages(pages), pages });
  const list = { filename: 'pages.json', originFilename: 'pages.json', type: 'json', source, metadata: {} };
  return { artifacts: [...artifacts, list], assets };
};
