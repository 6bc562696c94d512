import { orderRoute, payRoute, type RouteContext, routingKind } from './payRoute';

const choice = { ucb: true, androidSku: 'zm_x' };
const context = (more: Partial<RouteContext>): RouteContext => ({
  platform: 'android',
  kinds: ['course'],
  ...more,
});

test.each<[Partial<RouteContext>, string]>([
  [{ kinds: ['physical'], billing: { route: 'store' } }, 'store'],
  [{ kinds: ['physical'] }, 'razorpay-sheet'],
  [{ platform: 'web', billing: { route: 'store' } }, 'razorpay-sheet'],
  [{ platform: 'ios' }, 'razorpay-web'],
  [{ checkout: 'mandate' }, 'razorpay-sheet'],
  [{ kinds: [], checkout: 'pro_plan' }, 'blocked'],
  [{ billing: { ...choice, mode: 'retry' } }, 'blocked'],
  [{ billing: { mode: 'price_too_low' } }, 'blocked'],
  [{ billing: choice }, 'ucb'],
  [{ billing: choice, checkout: 'cart', singleItem: true }, 'ucb'],
  [{ billing: choice, checkout: 'cart', orderMade: true }, 'ucb'],
  [{ billing: choice, checkout: 'cart' }, 'split'],
  [{ billing: { ucb: true } }, 'razorpay-web'],
  [{ billing: { mode: 'play' } }, 'blocked'],
  [{ kinds: [routingKind({ kind: 'physical', bundleItemKinds: ['physical', 'course'] })] }, 'blocked'],
])('a new purchase %j goes by %s', (more, route) => {
  expect(payRoute(context(more))).toBe(route);
});

test.each<[Partial<RouteContext>, string]>([
  [{ platform: 'web' }, 'razorpay-sheet'],
  [{ platform: 'ios' }, 'razorpay-web'],
  [{ kinds: ['physical'] }, 'blocked'],
  [{ billing: { mode: 'play' } }, 'razorpay-sheet'],
  [{ billing: { ...choice, digital: true, mode: 'price_too_low' } }, 'blocked'],
  [{ billing: { ...choice, digital: true } }, 'ucb'],
  [{ billing: { digital: true, mode: 'razorpay' } }, 'razorpay-web'],
  [{ billing: { digital: true } }, 'blocked'],
])('an order %j goes by %s', (more, route) => {
  expect(orderRoute(context(more))).toBe(route);
});
