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

/** A key's words decide whether its answer is stored on the phone: `typedKey` takes only words that have a row. */
const noLooseKey = {
  create: (context) => ({
    ArrayExpression(node) {
      const [first, second, ...rest] = node.elements;
      const isWord = second?.type === 'Literal';
      const isKey =
        first?.value === 'me' ? rest.length < 3 || !isWord : first?.value === 'communities' && !isWord;
      if (second && isKey)
        context.report({ node, message: `Make this key with typedKey('${first.value}', …).` });
    },
  }),
};

/** Without a reason of the platform an error's message is a number in English. */
const noErrorMessage = {
  create: (context) => ({
    MemberExpression({ object, property, computed }) {
      if (computed || property.name !== 'message' || !/^(e|err|error|failure|cause)$/.test(object.name))
        return;
      context.report({
        node: property,
        message: 'People read it through useErrorText(), saveErrorText or reasonOf.',
      });
    },
  }),
};

/** `ManageSell36Section2` says nothing where a screen draws it; `RetreatRooms` does. */
const noNumberedName = {
  create: (context) => ({
    ImportSpecifier({ local }) {
      if (!/^[A-Z][A-Za-z]*\d\d/.test(local.name)) return;
      context.report({ node: local, message: 'Rename it here (… as …), after what people see.' });
    },
  }),
};

/** Browsers say by its role what comes up in a box. Phones need to be told; the kit's Text does that by itself. */
const noSilentBox = {
  create: (context) => ({
    JSXOpeningElement({ name, attributes }) {
      const valueOf = (wanted) => attributes.find((one) => one.name?.name === wanted)?.value?.value;
      const isText = (name.property ?? name).name.endsWith('Text');
      if (isText || !/^(alert|status)$/.test(valueOf('role')) || valueOf('aria-live')) return;
      context.report({ node: name, message: 'Phones say nothing of this: give it "aria-live", too.' });
    },
  }),
};

const isCall = ({ type, callee }, object, property) =>
  type === 'CallExpression' && callee.object?.name === object && callee.property?.name === property;

/** The phone's clock may be minutes or days off: what the platform has dated or will read goes by the platform's. */
const noPhoneClock = {
  create(context) {
    const report = (node) =>
      context.report({ node, message: "Phones' clocks are off: use platformTime() or momentNow()." });
    const has = (node, name) =>
      isCall(node, 'Date', name) ||
      (node.type === 'BinaryExpression' && (has(node.left, name) || has(node.right, name)));
    return {
      AssignmentPattern({ left, right }) {
        const isNow =
          isCall(right, 'Date', 'now') || (right.type === 'NewExpression' && !right.arguments.length);
        if (left.name === 'now' && isNow) report(right);
      },
      BinaryExpression(node) {
        if (/^[<>]/.test(node.operator) && has(node, 'parse') && has(node, 'now')) report(node);
      },
      CallExpression(node) {
        const { object, property, name } = node.callee;
        if (property?.name === 'toISOString' && object.type === 'NewExpression' && !object.arguments.length)
          report(object);
        if (name === 'indiaDate' && !node.arguments.length) report(node);
      },
    };
  },
};

module.exports = {
  meta: { name: 'zelmora' },
  rules: {
    'no-error-message': noErrorMessage,
    'no-loose-key': noLooseKey,
    'no-loose-text': noLooseText,
    'no-numbered-name': noNumberedName,
    'no-phone-clock': noPhoneClock,
    'no-silent-box': noSilentBox,
  },
};
