import type { Box, PressPlace } from '../press/lastPress';

interface Size {
  width: number;
  height: number;
}

export interface MenuPlace {
  left: number;
  top: number;
  /** The edge whose arrow points at the press. */
  arrow?: 'top' | 'bottom';
}

/** What a menu leaves free of the window. */
export const MENU_EDGE = 16;
const FROM_PRESS = 22;
/** Leaves room for the button beside a message. */
const FROM_ARTICLE = 38;

/** Where a menu fits whole: clear of the article it is about, else under or over the press, else beside that. */
export function menuPlace(at: PressPlace, menu: Size, window: Size): MenuPlace {
  const [mostLeft, mostTop] = [
    window.width - menu.width - MENU_EDGE,
    window.height - menu.height - MENU_EDGE,
  ];
  const inWindow = (wanted: number, most: number) => Math.max(MENU_EDGE, Math.min(wanted, most));
  const fits = ({ left, top }: MenuPlace) =>
    left === inWindow(left, mostLeft) && top === inWindow(top, mostTop);
  const left = inWindow(at.x - menu.width + 32, mostLeft);
  const top = inWindow(at.y - FROM_PRESS, mostTop);

  // The far end of a card as wide as its page is not beside the press.
  const isNear = (edge: number) => Math.abs(edge - at.x) <= menu.width;
  const around = (box: Box, gap: number): MenuPlace[] => [
    ...(isNear(box.right) ? [{ left: box.right + gap, top }] : []),
    ...(isNear(box.left) ? [{ left: box.left - gap - menu.width, top }] : []),
    { left, top: box.bottom + 8 },
    { left, top: box.top - 8 - menu.height },
  ];
  const under: MenuPlace = { left, top: at.y + FROM_PRESS, arrow: 'top' };
  const over: MenuPlace = { left, top: at.y - FROM_PRESS - menu.height, arrow: 'bottom' };
  const places = [
    ...(at.article ? around(at.article, FROM_ARTICLE) : []),
    ...(at.y > window.height * 0.6 ? [over, under] : [under, over]),
    ...around({ left: at.x, right: at.x, top: at.y, bottom: at.y }, FROM_PRESS),
  ];
  return places.find(fits) ?? { left, top };
}
