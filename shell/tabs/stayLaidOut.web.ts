function putBack(part: Element | null | undefined, display: 'contents' | '') {
  if (!(part instanceof HTMLElement)) return () => undefined;
  const look = () => {
    if (part.style.display === 'none') part.style.display = display;
  };
  look();
  const observer = new MutationObserver(look);
  observer.observe(part, { attributes: true, attributeFilter: ['style'] });
  return () => observer.disconnect();
}

/**
 * React takes what rests off the display; here it is only hidden. A tab that keeps its layout can fade away, and
 * its lists still know their rows and their place when it is back.
 */
export function stayLaidOut(scene: Element) {
  // Taken when the whole scene is frozen, and when its page rests.
  const page = scene.querySelector('[style="display: contents;"]')?.firstElementChild;
  const stops = [putBack(scene.firstElementChild, ''), putBack(page, 'contents')];
  return () => stops.forEach((stop) => stop());
}
