/*
 * Checks store names from links with subdomains, ports and queries, and links without a dotted
 * host.
 */
import { storeName } from './storeName';

test.each([
  ['https://www.weaves.co.in/dress?from=a.com', 'Weaves'],
  ['http://shop.loom.store:8080', 'Loom'],
  ['https://localhost/x', ''],
  ['a dress', ''],
])('%s is sold by "%s"', (url, name) => expect(storeName(url)).toBe(name));
