const hand = (skin: string, cuff: string) =>
  `<path d="M12 1.8c-1.1 0-1.9.8-2 1.9l-.6 5.5c-.1 1-.5 1.8-1.2 2.5L3.7 16l4.3 4.9 3.2-2.5c.5-.4.8-1 .8-1.7Z" fill="${skin}"/>` +
  `<path d="M4.4 15.1 9 20.3l-1.8 1.6a1 1 0 0 1-1.4-.1l-3.3-3.7a1 1 0 0 1 .1-1.4Z" fill="${cuff}"/>`;

/** Folded hands. Phones draw this emoji in many ways, and some browsers not at all. */
export const namasteDrawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none">' +
  hand('#FFC24A', '#5B8DEF') +
  `<g transform="matrix(-1 0 0 1 24 0)">${hand('#F7A91B', '#3F6FD8')}</g>` +
  '<path d="M12 3.5V17M9.8 9.6c.2 1.2-.1 2.3-.9 3.2M14.2 9.6c-.2 1.2.1 2.3.9 3.2" stroke="#B86E00" stroke-width=".9" stroke-linecap="round"/></svg>';
