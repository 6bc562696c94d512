import { featureFaults } from './featureFaults';

const way = (from: string, to: string) => ({ file: `features/${from}/A.ts`, target: `features/${to}/B` });

test.each([
  ['down the order', [way('chat', 'posts'), way('chat', 'cards'), way('chat', 'chat')], [], ''],
  ['features outside the order', [way('market', 'chat'), way('cards', 'events')], [], ''],
  ['up the order, even when loaded late', [], [way('cards', 'posts')], 'lies below features/posts'],
  ['both ways', [way('market', 'studio'), way('studio', 'market')], [], 'market → studio → market'],
  [
    'a longer ring, which ends at its weakest step',
    [way('a', 'b'), way('a', 'b'), way('b', 'c'), way('c', 'a'), way('c', 'a'), way('d', 'a')],
    [],
    /a → b → c → a[^→]*b\/A.ts imports features\/c\/B$/,
  ],
  ['back only when wanted', [way('market', 'studio')], [way('studio', 'market')], ''],
])('%s', (_, fixed, late, fault) => {
  const said = featureFaults([...fixed, ...late], fixed).join();
  expect(said).toMatch(fault || /^$/);
});
