import { focusOn } from './focusOn.web';

test('a step that comes by itself takes the keys from nobody who writes', () => {
  document.body.innerHTML = '<h1>Time is up</h1><textarea></textarea>';
  const [heading, field] = [document.querySelector('h1')!, document.querySelector('textarea')!];
  field.focus();
  focusOn(heading);
  expect(document.activeElement).toBe(field);
  field.blur();
  focusOn(heading);
  expect(document.activeElement).toBe(heading);
});
