import { atomic, classic, inline } from 'react-native-web/dist/exports/StyleSheet/compiler';
import { createSheet } from 'react-native-web/dist/exports/StyleSheet/dom';
import { preprocess } from 'react-native-web/dist/exports/StyleSheet/preprocess';
import { styleq } from 'styleq';
import { localizeStyle } from 'styleq/transform-localize-style';

const sheet = createSheet();
/** What each style of `create` has become in the page's sheet; null until something is drawn with it. */
const compiled = new WeakMap();

function compile(style, [classes, rulesInOrder]) {
  for (const [rules, order] of rulesInOrder) for (const rule of rules) sheet.insert(rule, order);
  compiled.set(style, classes);
  return classes;
}

const reader = (isRTL) =>
  styleq.factory({
    transform(style) {
      const classes = compiled.get(style);
      if (classes === undefined) return preprocess(style);
      return localizeStyle(classes ?? compile(style, atomic(preprocess(style))), isRTL);
    },
  });
const readers = { ltr: reader(false), rtl: reader(true) };

/**
 * The styles of react-native-web, which makes rules of all of them when their module is loaded: most are of parts that
 * the page does not draw. Here each is made when something is first drawn with it.
 */
export default function StyleSheet(styles, { writingDirection } = {}) {
  const isRTL = writingDirection === 'rtl';
  const props = (isRTL ? readers.rtl : readers.ltr)(styles);
  if (props[1] != null) props[1] = inline(props[1], isRTL);
  return props;
}

StyleSheet.create = (styles) => {
  for (const [name, style] of Object.entries(styles)) {
    if (style == null || style.$$css) continue;
    if (process.env.NODE_ENV !== 'production') {
      require('react-native-web/dist/exports/StyleSheet/validate').validate(style);
      Object.freeze(style);
    }
    // The package's own few resets stand first, in the order of their modules.
    if (name.includes('$raw')) compile(style, classic(style, name.split('$raw')[0]));
    else compiled.set(style, null);
  }
  return styles;
};

StyleSheet.compose = (first, second) => [first, second];
StyleSheet.flatten = (...styles) =>
  Object.assign({}, ...styles.flat(Infinity).filter((style) => typeof style === 'object'));
StyleSheet.getSheet = () => ({ id: sheet.id, textContent: sheet.getTextContent() });
StyleSheet.hairlineWidth = 1;
StyleSheet.absoluteFillObject = { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 };
StyleSheet.absoluteFill = StyleSheet.create({ x: { ...StyleSheet.absoluteFillObject } }).x;
