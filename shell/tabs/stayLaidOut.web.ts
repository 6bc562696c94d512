/**
 * React takes the page of a resting tab off the display, and would leave an empty one to fade away. The router
 * puts it back, but not for tabs that were drawn ahead.
 */
export function stayLaidOut(scene: Element) {
  const page = scene.querySelector('[style="display: contents;"]')?.firstElementChild;
  if (!(page instanceof HTMLElement)) return undefined;
  const putBack = () => {
    if (page.style.display === 'none') page.style.display = 'contents';
  };
  putBack();
  const observer = new MutationObserver(putBack);
  observer.observe(page, { attributes: true, attributeFilter: ['style'] });
  return () => observer.disconnect();
}
