/** @jest-environment node */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { downloadBlob } from './downloadBlob';

const FILM = 'The whole film, which somebody has paid for';

test.each([
  ['goes on where its line broke', true, ['', 'bytes=20-', 'bytes=40-']],
  ['begins anew where its host gives no parts', false, ['', 'bytes=20-']],
])('a film %s, and is whole', async (_, givesParts, expected) => {
  const asked: string[] = [];
  const host = createServer(({ headers }, answer) => {
    asked.push(headers.range ?? '');
    const from = givesParts ? Number(/\d+/.exec(headers.range ?? '0')![0]) : 0;
    const isBroken = asked.length < expected.length;
    answer.writeHead(from ? 206 : 200, { 'content-length': FILM.length - from });
    answer.write(FILM.slice(from, isBroken ? from + 20 : undefined), () => isBroken && answer.destroy());
    if (!isBroken) answer.end();
  });
  await new Promise<void>((ready) => host.listen(0, ready));
  const url = new URL(`http://127.0.0.1:${(host.address() as AddressInfo).port}`);
  expect(await (await downloadBlob(url)).text()).toBe(FILM);
  expect(asked).toEqual(expected);
  host.close();
});
