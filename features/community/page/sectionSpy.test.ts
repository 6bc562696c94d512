import { createSectionSpy } from './sectionSpy';

jest.mock('@/kit/motion/reducedMotion', () => ({ prefersReducedMotion: () => false }));

const chip = { label: '', icon: 'bag', tone: 'blue' } as const;
const HEIGHTS = { chats: 900, learn: 500, note: 100, shop: 600, add: 100 };
const SIZE = { height: 2200, view: 800 };

function openPage() {
  const spy = createSectionSpy(0);
  const scrollTo = jest.fn();
  spy.attach({ scrollTo });
  spy.setCover(100);
  spy.setSize(SIZE);
  const measure = () => {
    spy.setBlocks([{ key: 'learn', chip }, { key: 'note' }, { key: 'shop', chip }, { key: 'add', chip }]);
    for (const [key, height] of Object.entries(HEIGHTS)) spy.setHeight(key, height);
  };
  const scroll = (y: number) => {
    spy.onScroll({ y, ...SIZE });
    jest.advanceTimersByTime(20);
    return spy.store.getState();
  };
  return { spy, scrollTo, measure, scroll };
}

beforeEach(() => {
  jest.useFakeTimers();
  globalThis.requestAnimationFrame = (run) => Number(setTimeout(run, 16));
});
afterEach(() => jest.useRealTimers());

test('the header folds at its threshold and opens only at the very top', () => {
  const { scroll } = openPage();
  expect([219, 220, 1, 0].map((y) => scroll(y).folded)).toEqual([false, true, true, false]);
});

test('sections follow the scroll, hold on for a little way back, and the short last one gets its turn', () => {
  const { scroll, measure } = openPage();
  expect(scroll(800).selected).toBe('chats');
  measure();
  const passed = [770, 780, 750, 700, 1200, 1400].map((y) => scroll(y).selected);
  expect(passed).toEqual(['chats', 'learn', 'learn', 'chats', 'shop', 'add']);
});

test('a jump keeps its section through a slow scroll and a drift, until the person moves', () => {
  const { spy, scroll, scrollTo, measure } = openPage();
  measure();
  spy.jump('shop');
  expect(spy.store.getState()).toMatchObject({ selected: 'shop', folded: true });
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 1396, animated: true });
  for (let y = 0; y <= 1396; y += 28) expect(scroll(y).selected).toBe('shop');
  scroll(1396);
  jest.advanceTimersByTime(1000);
  expect([1399, 1400].map((y) => scroll(y).selected)).toEqual(['shop', 'add']);

  spy.jump('chats');
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 0, animated: true });
  spy.letGo();
  expect(scroll(900).selected).toBe('learn');
});

test('a link waits for its section, follows it while the page grows, and lets go at the first move', () => {
  const { spy, scroll, scrollTo, measure } = openPage();
  spy.jumpOnceMeasured('learn');
  expect(scrollTo).not.toHaveBeenCalled();
  measure();
  spy.setHeight('chats', 1000);
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 896, animated: false });
  scroll(896);
  jest.advanceTimersByTime(1000);
  scroll(600);
  scrollTo.mockClear();
  spy.setHeight('chats', 1100);
  expect(scrollTo).not.toHaveBeenCalled();
});
