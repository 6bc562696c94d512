/*
 * Builds a table of glyph markup from the shape helpers, from kit icons under other names, and
 * from NICHE_GLYPHS. An entry wrapped in tinted gets a copy of its first element underneath with
 * class "d", which glyphXml later turns into the fill of the duotone area; a plain entry stays an
 * outline. The order inside tinted therefore matters: the shape to be coloured has to come first.
 * The niche glyphs are spread in first, so an entry written here replaces a niche one of the same
 * name. The clipboard writes its class "d" area by hand, because that area is a plain rectangle
 * and not a copy of its outline.
 */
import { box, dot, line, ring, solid, tinted } from './draw';
import { KIT_ICONS as kit } from './kitIcons';
import { NICHE_GLYPHS } from './nicheGlyphs';

/**
 * The round body shared by glyphs such as checkCircle, smile and xCircle. It reaches from 3.5 to
 * 20.5 on the 24 grid, which leaves room for the stroke on each side. It has to stand first inside
 * tinted: in tinted(disc + line(…)) the copy underneath is this circle alone, and the line is
 * drawn once, on top. With the line first, the line's path would be tinted instead of the disc.
 */
const disc = ring(12, 12, 8.5);
/**
 * Path data and not an element, so it is joined to the end of another path's data, inside the
 * string given to line. The capital M moves to the absolute point 4,4 wherever the path before it
 * ended, and the stroke then runs to 20,20. The "off" glyphs that use it are not wrapped in
 * tinted, so they have no duotone area and the fill setting leaves them as they are.
 */
const strike = 'M4 4l16 16';

/** Glyphs with a drawing of their own, or with another name than the kit icon's. */
export const EXTRA = {
  ...NICHE_GLYPHS,
  alignLeft: line('M4 6h16M4 10h10M4 14h16M4 18h10'),
  arrow: line('M4.5 12h15M13 5.5l6.5 6.5-6.5 6.5'),
  arrowDown: line('M12 4.5v15M5.5 13l6.5 6.5 6.5-6.5'),
  arrowDownLeft: kit.arrowin,
  arrowLeft: line('M19.5 12h-15M11 5.5 4.5 12l6.5 6.5'),
  arrowUp: line('M12 19.5v-15M5.5 11 12 4.5l6.5 6.5'),
  arrowUpRight: kit.arrowout,
  at: tinted(ring(12, 12, 3.7) + line('M15.7 8.3v4.7a2.6 2.6 0 0 0 5.1.3A8.8 8.8 0 1 0 17.2 19')),
  award: tinted(
    ring(12, 9, 5.5) + line('M8.7 13.5l-1.1 6.3a.6.6 0 0 0 .9.6l3.5-1.9 3.5 1.9a.6.6 0 0 0 .9-.6l-1.1-6.3'),
  ),
  bellOff: kit.bellOff,
  bolt: tinted(kit.zap),
  branch: tinted(
    ring(6.5, 5.8, 2.4) +
      ring(6.5, 18.2, 2.4) +
      ring(17.5, 8.3, 2.4) +
      line('M6.5 8.2v7.6M17.5 10.7c0 3.3-3.5 4.3-11 4.3'),
  ),
  brief: tinted(kit.briefcase),
  cameraOff: line(
    `M9.3 4.5A2.3 2.3 0 0 1 10.8 4h2.4a2.2 2.2 0 0 1 1.9 1.1l.7 1.2h1.7a3 3 0 0 1 3 3v6.5M17.5 19.5h-11a3 3 0 0 1-3-3V9.3a3 3 0 0 1 2.2-2.9M9.5 10.4a3.4 3.4 0 0 0 4.8 4.8${strike}`,
  ),
  cart:
    line(
      'M3 4h1.2a1.8 1.8 0 0 1 1.8 1.4L7.6 14a2 2 0 0 0 2 1.6h7.2a2 2 0 0 0 1.9-1.5l1.5-5.2a1.3 1.3 0 0 0-1.3-1.7H6.3',
    ) +
    ring(9.9, 19.2, 1.3) +
    ring(16.7, 19.2, 1.3),
  chatRound: tinted(kit.comment),
  checkCircle: tinted(disc + line('M8.3 12.3l2.6 2.6 4.9-5.2')),
  checkSquare: tinted(box(4, 4, 16, 16, 4.5) + line('M8.3 12.3l2.6 2.6 4.9-5.2')),
  clip: line(
    'M19.7 11.3l-8 8a5 5 0 0 1-7.1-7.1l8.2-8.2a3.3 3.3 0 0 1 4.7 4.7l-8.1 8.1a1.7 1.7 0 0 1-2.4-2.4l7.5-7.5',
  ),
  clipboard:
    '<rect class="d" x="4.5" y="5" width="15" height="15.5" rx="3"/>' +
    line(
      'M8 5h-.3a3.2 3.2 0 0 0-3.2 3.2v9.1a3.2 3.2 0 0 0 3.2 3.2h8.6a3.2 3.2 0 0 0 3.2-3.2V8.2A3.2 3.2 0 0 0 16.3 5H16M8.5 12h7M8.5 16h4.3',
    ) +
    box(8, 3.3, 8, 3.7, 1.4),
  compass: tinted(disc + line('M15.9 8.1l-2.1 5a1.3 1.3 0 0 1-.7.7l-5 2.1 2.1-5a1.3 1.3 0 0 1 .7-.7Z')),
  doc: tinted(kit.file),
  dots: dot(5.3, 12, 1.5) + dot(12, 12, 1.5) + dot(18.7, 12, 1.5),
  down: kit.chevDown,
  ext: line(
    'M18.5 13.5v3.7a3 3 0 0 1-3 3H6.8a3 3 0 0 1-3-3V8.5a3 3 0 0 1 3-3h3.7M14.5 3.8h5.7v5.7M20 4l-8.5 8.5',
  ),
  eyeOff: line(
    `M9.7 5.8a9 9 0 0 1 2.3-.3c4.1 0 7.5 2.6 9.1 5.6.3.6.3 1.2 0 1.8a11.5 11.5 0 0 1-2.3 2.9M6.3 7.2a11.5 11.5 0 0 0-3.4 3.9c-.3.6-.3 1.2 0 1.8 1.6 3 5 5.6 9.1 5.6 1.5 0 2.8-.3 4-.9M9.9 9.8a3.1 3.1 0 0 0 4.3 4.4${strike}`,
  ),
  film: tinted(
    box(3.5, 4, 17, 16, 3.5) + line('M8 4v16M16 4v16M3.5 12h17M3.5 8H8M3.5 16H8M16 8h4.5M16 16h4.5'),
  ),
  gear: tinted(kit.settings),
  hash: line('M9.8 4 8 20M16 4l-1.8 16M4.7 9H20M4 15h15.3'),
  hub: tinted(kit.grid),
  img: tinted(kit.image),
  inbox: tinted(
    line(
      'M5.3 6.3a3 3 0 0 1 2.8-1.8h7.8a3 3 0 0 1 2.8 1.8l1.6 5.5c.1.4.2.8.2 1.2v3a3.5 3.5 0 0 1-3.5 3.5H7A3.5 3.5 0 0 1 3.5 16v-3c0-.4.1-.8.2-1.2Z',
    ) +
      line(
        'M3.7 12.5h3.6c.5 0 .9.3 1.1.7l.4.9c.3.6.9.9 1.5.9h3.4c.6 0 1.2-.3 1.5-.9l.4-.9c.2-.4.6-.7 1.1-.7h3.6',
      ),
  ),
  indent: line('M15 10l5 5-5 5M20 15H9.5A5.5 5.5 0 0 1 4 9.5V5'),
  insta: tinted(box(3.5, 3.5, 17, 17, 5) + ring(12, 12, 3.9) + dot(16.6, 7.4)),
  laptop: tinted(box(4.5, 4.5, 15, 11, 2.5) + line('M2.5 19h19')),
  layers: tinted(
    line(
      'M11 3.8a2.2 2.2 0 0 1 2 0l7.2 3.5c.7.4.7 1.3 0 1.6L13 12.4a2.2 2.2 0 0 1-2 0L3.8 8.9c-.7-.3-.7-1.2 0-1.6Z',
    ) + line('M3.5 12.5l7.5 3.7a2.2 2.2 0 0 0 2 0l7.5-3.7M3.5 16.5l7.5 3.7a2.2 2.2 0 0 0 2 0l7.5-3.7'),
  ),
  life: tinted(disc + ring(12, 12, 3.6) + line('M6 6l3.4 3.4M14.6 14.6 18 18M18 6l-3.4 3.4M9.4 14.6 6 18')),
  live: tinted(
    ring(12, 12, 2.2) +
      line(
        'M8.2 15.8a5.4 5.4 0 0 1 0-7.6M15.8 8.2a5.4 5.4 0 0 1 0 7.6M5.4 18.6a9.3 9.3 0 0 1 0-13.2M18.6 5.4a9.3 9.3 0 0 1 0 13.2',
      ),
  ),
  loader: line(
    'M12 3.5v3.7M12 16.8v3.7M3.5 12h3.7M16.8 12h3.7M6 6l2.6 2.6M15.4 15.4 18 18M6 18l2.6-2.6M15.4 8.6 18 6',
  ),
  mail: tinted(box(3, 5, 18, 14, 3.5) + line('M4 7.3l6.3 4.9a2.8 2.8 0 0 0 3.4 0L20 7.3')),
  mapPin: tinted(kit.mappin),
  menu: line('M4 7h16M4 12h16M4 17h16'),
  mobile: tinted(box(6.5, 3, 11, 18, 3.2) + line('M10.8 17.8h2.4')),
  money: tinted(disc + line('M9 8h6M9 10.8h6M9 8h1.4a2.8 2.8 0 0 1 0 5.6H9l4 3.4')),
  pencil: tinted(kit.edit),
  phoneIn: tinted(kit.phone + line('M20.5 3.5 15 9M15 4.5V9h4.5')),
  pie: tinted(
    line('M20.2 14.5A8.5 8.5 0 1 1 9.5 3.8c.5-.2 1 .2 1 .7V12a1.5 1.5 0 0 0 1.5 1.5h7.5c.5 0 .9.5.7 1Z') +
      line('M14.5 3.6a8.5 8.5 0 0 1 5.9 5.9c.1.5-.3 1-.8 1h-4.6a1.3 1.3 0 0 1-1.3-1.3V4.4c0-.5.3-.9.8-.8Z'),
  ),
  pulse: line('M3 12h3.7l2.8-7 5 14 2.8-7H21'),
  record: tinted(disc + dot(12, 12, 3.5)),
  reels: tinted(kit.reel),
  reply: line('M9 5 4 10l5 5M4 10h10.5a5.5 5.5 0 0 1 5.5 5.5V19'),
  scissors: tinted(ring(6, 6.7, 2.6) + ring(6, 17.3, 2.6) + line('M8.2 8.2 20 17.5M8.2 15.8 20 6.5')),
  share: kit.upload,
  slash: tinted(disc + line('M6 6l12 12')),
  smile: tinted(disc + line('M8.5 14c1.8 2.2 5.2 2.2 7 0') + dot(9, 9.8) + dot(15, 9.8)),
  studio: tinted(box(10, 4, 4, 16, 1.6) + box(3.8, 12.5, 4, 7.5, 1.6) + box(16.2, 8.5, 4, 11.5, 1.6)),
  thumb: tinted(
    line(
      'M7.5 10.8l3.2-6.3a1.7 1.7 0 0 1 1.5-1c1.5 0 2.5 1.4 2.1 2.8L13.5 9H18a2.5 2.5 0 0 1 2.4 3l-1.2 5.8a2.8 2.8 0 0 1-2.7 2.2h-9Z',
    ) + box(3.5, 10.8, 4, 9.2, 1.5),
  ),
  toggle: tinted(box(2.5, 6.5, 19, 11, 5.5) + ring(16, 12, 2.6)),
  tool: tinted(
    line(
      'M14.7 6.3a1 1 0 0 0 0 1.4l1.6 1.6a1 1 0 0 0 1.4 0L20 7a5.5 5.5 0 0 1-7.2 7.1l-5.5 5.5a2.3 2.3 0 0 1-3.2-3.2l5.5-5.5A5.5 5.5 0 0 1 16.9 4Z',
    ),
  ),
  trend: kit.trend,
  tune: tinted(
    ring(14.7, 7.5, 2.5) + ring(9.3, 16.5, 2.5) + line('M4 7.5h8.2M17.2 7.5H20M4 16.5h2.8M11.8 16.5H20'),
  ),
  type: line('M5 7.5V6a1 1 0 0 1 1-1h12a1 1 0 0 1 1 1v1.5M12 5v14M9.3 19h5.4'),
  undo: line('M4.5 4.5v4.7h4.7M4.9 9a8 8 0 1 1-.7 4.5'),
  unlock: tinted(box(4.5, 10.3, 15, 10.2, 3.2) + line('M8 10.3V7.8a4 4 0 0 1 7.7-1.5M12 14.3v2.2')),
  up: kit.chevUp,
  userCheck: tinted(ring(10, 8, 4) + line('M2.8 20a7.4 7.4 0 0 1 13.8-1.5M16 11.3l1.9 1.9 3.3-3.5')),
  userMinus: tinted(ring(10, 8, 4) + line('M2.8 20a7.4 7.4 0 0 1 13.8-1.5M16.5 11.5h5')),
  userPlus: tinted(ring(10, 8, 4) + line('M2.8 20a7.4 7.4 0 0 1 13.8-1.5M19 9v5M16.5 11.5h5')),
  videoOff: line(
    `M10.5 6H12a3.5 3.5 0 0 1 3.5 3.5v1.2l3.7-2.5a1.1 1.1 0 0 1 1.8.9v5.8M15.2 15.5A3.5 3.5 0 0 1 12 18H6.5A3.5 3.5 0 0 1 3 14.5v-5a3.5 3.5 0 0 1 2.5-3.3${strike}`,
  ),
  volumeX: tinted(
    line(
      'M11.5 5.9v12.2a1 1 0 0 1-1.6.8L6.5 16H5a1.5 1.5 0 0 1-1.5-1.5v-5A1.5 1.5 0 0 1 5 8h1.5l3.4-2.9a1 1 0 0 1 1.6.8Z',
    ) + line('M15.8 9.7l4.7 4.6M20.5 9.7l-4.7 4.6'),
  ),
  warn: tinted(
    line('M10.1 5.1a2.2 2.2 0 0 1 3.8 0l6.7 11.6a2.2 2.2 0 0 1-1.9 3.3H5.3a2.2 2.2 0 0 1-1.9-3.3Z') +
      line('M12 9.5v3.8') +
      dot(12, 16.5),
  ),
  wifi:
    line('M2.8 9.3a13.5 13.5 0 0 1 18.4 0M6 12.9a8.8 8.8 0 0 1 12 0M9.1 16.3a4.3 4.3 0 0 1 5.8 0') +
    dot(12, 19.3),
  wifiOff:
    line(
      `M2.8 9.3a13.5 13.5 0 0 1 4.5-2.8M11 5.8a13.5 13.5 0 0 1 10.2 3.5M6 12.9a8.8 8.8 0 0 1 4.3-2.3M15.5 11.2a8.8 8.8 0 0 1 2.5 1.7M9.1 16.3a4.3 4.3 0 0 1 5.8 0${strike}`,
    ) + dot(12, 19.3),
  xCircle: tinted(disc + line('M9.2 9.2l5.6 5.6M14.8 9.2l-5.6 5.6')),
  youtube: tinted(box(2.8, 5, 18.4, 14, 4.5) + solid('M10.5 9.7v4.6l3.9-2.3Z')),
} as const;
