/** Unit tests load modules one by one, not as downloads: `import('x')` becomes a promise of `require('x')`. */
module.exports = function importAsRequire({ types, template }) {
  const load = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      CallExpression(path) {
        const [SOURCE] = path.node.arguments;
        if (types.isImport(path.node.callee)) path.replaceWith(load({ SOURCE }));
      },
      ImportExpression(path) {
        path.replaceWith(load({ SOURCE: path.node.source }));
      },
    },
  };
};
