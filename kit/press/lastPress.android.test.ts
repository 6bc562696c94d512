import { lastPress, notePress } from './lastPress';

const { default: setUpDOM } = require('react-native/src/private/setup/setUpDOM');
const {
  default: ReactNativeElement,
} = require('react-native/src/private/webapis/dom/nodes/ReactNativeElement');

test('a press on a phone tells its place, though a phone knows elements, too', () => {
  setUpDOM();
  const target = Object.create(ReactNativeElement.prototype);
  notePress({ target, nativeEvent: { pageX: 40, pageY: 200 } } as never);
  expect(lastPress()).toEqual({ x: 40, y: 200 });
});
