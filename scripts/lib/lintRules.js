/** Components that put their children into a Text, or that may stand in one. */
const HOLDS_WORDS = /Text|Label|^Meta$|^GradientCard$|^Fragment$/;

/** A browser draws words that stand straight in a box, so no journey notices them; on the phone they crash the page. */
const noLooseText = {
  create: (context) => ({
    JSXElement({ openingElement: { name }, children }) {
      if (HOLDS_WORDS.test(name.property?.name ?? name.name)) return;
      for (const node of children) {
        const isText =
          node.type === 'JSXText'
            ? node.value.trim() !== '' || !node.value.includes('\n')
            : typeof node.expression?.value === 'string' || node.expression?.type === 'TemplateLiteral';
        if (isText) context.report({ node, message: 'Words, and even a space, must stand in a Text.' });
      }
    },
  }),
};

module.exports = { meta: { name: 'zelmora' }, rules: { 'no-loose-text': noLooseText } };
