import { bothChanged } from './bothChanged';

const edit = { opened: { body: '7:15' }, typed: { body: '7:45\n\nTea ' }, seen: {} };

test.each([
  ['nobody else', '7:15', null],
  ['oneself, though the answer was lost', '7:45\nTea', null],
  ['a colleague', '8:00', { body: '8:00' }],
  ['a colleague, who has emptied it', '', { body: '' }],
])('a text that was changed by %s', (_, body, others) => expect(bothChanged({ body }, edit)).toEqual(others));
