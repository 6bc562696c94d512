const REST_MS = 200;

const waiting = new Set<HTMLElement>();
let given = 0;

function order(scroller: HTMLElement) {
  const rows = [...scroller.querySelectorAll<HTMLElement>('[data-list-row]')];
  const box = rows[0]?.parentElement;
  if (!box) return;
  const shown = rows
    .filter((row) => row.parentElement === box)
    .toSorted((a, b) => Number.parseFloat(a.style.top) - Number.parseFloat(b.style.top));
  for (const row of shown) row.id ||= `row-${(given += 1)}`;
  const ids = shown.map(({ id }) => id).join(' ');
  if (box.getAttribute('aria-owns') !== ids) box.setAttribute('aria-owns', ids);
}

/** Recycled rows stand in the page in any order: a screen reader goes through them as they are shown. */
export function readInOrder(scrollerOf: () => unknown) {
  const scroller = scrollerOf();
  if (!(scroller instanceof HTMLElement)) return;
  if (!waiting.size)
    setTimeout(() => {
      const all = [...waiting];
      waiting.clear();
      all.forEach(order);
    }, REST_MS);
  waiting.add(scroller);
}
