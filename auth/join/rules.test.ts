/*
 * Pins down how a text is cut into rules and a rule into title and explanation.
 */
import { ruleLines, ruleParts } from './rules';

test.each([
  ['Be kind. Ask first! No ads?', ['Be kind.', 'Ask first!', 'No ads?']],
  ['1. Be kind\r\n2) Ask first', ['Be kind', 'Ask first']],
  ['- \n•\n\n', []],
  [null, []],
])('%j has the rules %j', (text, rules) => expect(ruleLines(text)).toEqual(rules));

// The last rule stays whole because a title needs at least three characters before the colon.
test.each([
  ['Be kind: we all started once', { title: 'Be kind', meta: 'we all started once' }],
  ['No ads – ever', { title: 'No ads', meta: 'ever' }],
  ['A: short start', { title: 'A: short start' }],
])('%j reads as %j', (rule, parts) => expect(ruleParts(rule)).toEqual(parts));
