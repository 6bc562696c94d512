/*
 * Feeds every icon table through the SVG parser that the phone uses, and checks the size at which
 * a rendered icon reaches the native view. The documents are made by the same builders that the
 * components call, so the parser sees the same form of markup as in the app.
 */
import { render } from '@testing-library/react-native';
import { parse } from 'react-native-svg';

import { FONT_MARKS } from '../marks/fontMarks';
import { EXTRA } from './extraGlyphs';
import { FEATHER } from './feather';
import { KitIcon } from './KitIcon';
import { KIT_ICONS } from './kitIcons';
import { KIT_ICONS_ON } from './kitIconsOn';
import { MOCK } from './mockGlyphs';
import { glyphXml, kitIconXml, svgDocument } from './svgDocument';

test('the phone can read every drawing', () => {
  // These two tables hold bare path data, so each entry is wrapped in an element first.
  const paths = [...Object.values(FEATHER), ...Object.values(FONT_MARKS)].map((d) => `<path d="${d}"/>`);
  const documents = [
    ...[...Object.values(KIT_ICONS), ...Object.values(KIT_ICONS_ON)].map((markup) =>
      kitIconXml(markup, '#000000', '#FFFFFF', 2),
    ),
    ...[...Object.values(MOCK), ...Object.values(EXTRA)].map((markup) => glyphXml(markup, '#000000')),
    ...paths.map((markup) => svgDocument(markup, '#000000', 2)),
  ];
  // If parse returns null, the value is undefined and the expectation fails too.
  for (const document of documents) expect(parse(document)?.children.length).toBeGreaterThan(0);
});

test('an icon is drawn at its size', async () => {
  const screen = await render(<KitIcon name="bell" size="l" />);
  const [drawing] = screen.root?.queryAll(({ type }) => type === 'RNSVGSvgViewAndroid') ?? [];
  expect(drawing?.props).toMatchObject({ bbWidth: 30, bbHeight: 30 });
});
