/*
 * Turns a description of a face into a square SVG portrait. The figure is stacked from back to
 * front: hair behind the head, shoulders and neck, ears, head, features, then hair or headwear in
 * front. Hair is therefore split over two tables, and a style may have a part in either or both.
 * All the paths share one set of coordinates centred on x 240, so moving the head, eyes or neck
 * means moving whatever is fitted to them.
 */
import { box, circle, ellipse, group, path, shaded, soft } from './svg';

/**
 * Adding a style here needs an entry in FRONT, which must be complete, while BACK may go without
 * one.
 */
type Hair = 'bun' | 'long' | 'bob' | 'braid' | 'short' | 'curly' | 'side' | 'turban' | 'scarf' | 'bald';
type Wear = 'kurta' | 'sari' | 'tee' | 'shirt' | 'hoodie';

export interface Face {
  ground: [string, string];
  skin: string;
  hair: Hair;
  /**
   * For a turban or a scarf this colours the cloth; brows and beard then stay dark.
   */
  hairColour?: string;
  wear: Wear;
  cloth: string;
  /**
   * What this colours depends on the garment: a collar, a placket, the drape of a sari or a hood.
   * It is white when left out.
   */
  trim?: string;
  /**
   * A full beard gets the moustache as well.
   */
  beard?: 'full' | 'moustache';
  glasses?: boolean;
  bindi?: boolean;
  earrings?: boolean;
  /** Deeper lines and a softer jaw. */
  older?: boolean;
}

export const PORTRAIT = 480;

/** A head and shoulders, drawn around the middle of a square. */
export function portrait(face: Face): string {
  const { ground, skin, hair, hairColour = '#241812' } = face;
  // The head has to come after the ears and neck, because it hides their inner edges. A style with
  // no entry in BACK adds an empty string.
  const figure = [
    BACK[hair]?.(hairColour) ?? '',
    shoulders(face),
    path('M204 290V352Q240 384 276 352V290Z', { fill: skin }),
    path('M204 318Q240 350 276 314V300H204Z', { fill: '#000000', opacity: 0.13 }),
    ellipse(160, 218, 15, 23, { fill: skin }),
    ellipse(320, 218, 15, 23, { fill: skin }),
    face.earrings ? circle(160, 247, 7, { fill: '#f2c14e' }) + circle(320, 247, 7, { fill: '#f2c14e' }) : '',
    path('M162 178Q162 92 240 92Q318 92 318 178V226Q314 318 240 324Q166 318 162 226Z', { fill: skin }),
    features(face),
    FRONT[hair](hairColour),
  ];
  // The shift and the scale together enlarge the figure around 240,170: 240 * 1.2 - 48 is 240
  // again, and 170 * 1.2 - 34 is 170. Changing the scale alone would push the head off centre.
  return [
    shaded(ground, (fill) => box(0, 0, PORTRAIT, PORTRAIT, { fill }), { angle: 55 }),
    soft(36, circle(120, 90, 150, { fill: '#ffffff', opacity: 0.28 })),
    group(figure, { transform: 'translate(-48 -34) scale(1.2)' }),
  ].join('');
}

/**
 * These are read only when a portrait is drawn, which is why they can stand below the function.
 * Calling it while this module is still loading, before both tables are set, would throw.
 */
const BACK: Partial<Record<Hair, (colour: string) => string>> = {
  bun: (fill) => circle(240, 68, 40, { fill }),
  long: (fill) =>
    path('M142 190Q130 70 240 66Q350 70 338 190Q342 330 372 384H108Q138 330 142 190Z', { fill }),
  bob: (fill) => path('M146 190Q136 70 240 70Q344 70 334 190Q338 270 346 304H134Q142 270 146 190Z', { fill }),
  braid: (fill) =>
    path('M148 190Q140 70 240 70Q340 70 332 190V250H148Z', { fill }) +
    group([236, 270, 304, 338, 370].map((y, i) => ellipse(330 + i * 3, y, 22, 23, { fill }))),
  // A scarf is painted wholly in front, so there is nothing to put behind the head.
  scarf: () => '',
};

/** Turbans and scarves have colours of their own; brows and beards do not follow them. */
const browOf = ({ hair, hairColour = '#241812' }: Face) =>
  hair === 'turban' || hair === 'scarf' ? '#241812' : hairColour;

const FRONT: Record<Hair, (colour: string) => string> = {
  bun: (fill) => path('M156 186Q148 80 240 80Q332 80 324 186Q306 132 240 124Q174 132 156 186Z', { fill }),
  long: (fill) => path('M152 214Q140 78 240 78Q340 78 328 214Q322 142 262 116Q214 156 152 214Z', { fill }),
  bob: (fill) =>
    path('M150 240Q136 78 240 78Q344 78 330 240Q328 166 310 150Q236 160 196 128Q158 160 150 240Z', { fill }),
  braid: (fill) => path('M154 196Q146 78 240 78Q334 78 326 196Q310 140 240 112Q170 140 154 196Z', { fill }),
  short: (fill) =>
    path('M156 194Q140 76 240 74Q340 76 324 194Q318 150 300 136Q246 146 184 132Q162 152 156 194Z', { fill }),
  side: (fill) =>
    path('M156 190Q142 84 222 72Q336 58 326 190Q318 148 296 132Q246 138 206 110Q188 146 166 152Z', { fill }),
  curly: (fill) =>
    group(
      [
        [168, 150, 28],
        [176, 114, 32],
        [208, 88, 34],
        [246, 80, 36],
        [284, 94, 33],
        [308, 124, 30],
        [316, 158, 25],
      ].map(([x, y, r]) => circle(x!, y!, r!, { fill })),
    ),
  // The colour still matters here, for the hair left at the sides; the pale ellipse is a shine on
  // the scalp.
  bald: (fill) =>
    path('M157 212Q150 176 162 156Q170 182 168 214ZM323 212Q330 176 318 156Q310 182 312 214Z', { fill }) +
    ellipse(212, 128, 34, 13, { fill: '#ffffff', opacity: 0.25 }),
  // Folds are thin black at low opacity, so they darken whatever cloth colour is given.
  turban: (fill) =>
    path('M146 176Q126 68 240 52Q354 68 334 176Q300 128 240 122Q180 128 146 176Z', { fill }) +
    path('M150 160Q196 76 318 88M146 132Q200 56 292 66M330 166Q290 92 190 74', {
      fill: 'none',
      stroke: '#000000',
      strokeWidth: 6,
      opacity: 0.16,
      strokeLinecap: 'round',
    }),
  // The path holds two outlines, and the even-odd rule turns the inner one into an opening for the
  // face. Because front pieces are painted last, the cloth also covers the neck below the chin.
  scarf: (fill) =>
    path(
      'M240 58Q356 64 350 214Q352 300 380 372Q330 440 240 440Q150 440 100 372Q128 300 130 214Q124 64 240 58ZM240 112Q176 114 172 192Q170 318 240 326Q310 318 308 192Q304 114 240 112Z',
      { fill, fillRule: 'evenodd' },
    ) +
    path('M134 250Q150 372 262 398M346 260Q334 330 300 360', {
      fill: 'none',
      stroke: '#000000',
      strokeWidth: 6,
      opacity: 0.12,
      strokeLinecap: 'round',
    }),
};

/**
 * The body runs down to y 500, past the 480 square, so no gap shows under the shoulders.
 */
function shoulders({ wear, cloth, trim = '#ffffff', skin }: Face): string {
  const body = path('M48 500Q54 382 168 356Q240 392 312 356Q426 382 432 500Z', { fill: cloth });
  const fold = path('M110 500Q112 430 128 402M370 500Q368 430 352 402', {
    stroke: '#000000',
    strokeWidth: 6,
    opacity: 0.12,
    fill: 'none',
    strokeLinecap: 'round',
  });
  // Skin showing at the throat, shared by the kurta, sari and shirt, whose trim is then painted
  // over its edges. The tee and the hoodie paint their trim first and then a skin patch of their
  // own.
  const neckline = path('M190 350Q240 432 290 350L276 338H204Z', { fill: skin });
  // Every garment's markup is built on each call and one is picked at the end. The Record type
  // makes the compiler ask for an entry when a new Wear is added.
  const dress: Record<Wear, string> = {
    tee:
      path('M180 344Q240 414 300 344L318 356Q240 434 162 356Z', { fill: trim }) +
      path('M186 350Q240 402 294 350L284 330H196Z', { fill: skin }),
    kurta: neckline + path('M190 350L240 424L290 350L304 354L246 444V500H234V444L176 354Z', { fill: trim }),
    sari:
      neckline +
      path('M150 362Q196 470 330 500H432Q430 452 410 424Q300 470 206 354Z', { fill: trim }) +
      path('M206 354Q300 470 410 424', { stroke: '#f2c14e', strokeWidth: 7, fill: 'none' }),
    shirt:
      neckline +
      path('M180 346L240 414L212 440L160 364ZM300 346L240 414L268 440L320 364Z', { fill: trim }) +
      [438, 470].map((y) => circle(240, y, 5, { fill: trim })).join(''),
    hoodie:
      path('M150 364Q168 322 204 330Q240 392 276 330Q312 322 330 364Q300 424 240 424Q180 424 150 364Z', {
        fill: trim,
      }) +
      path('M204 332Q240 380 276 332L270 322H210Z', { fill: skin }) +
      path('M212 412V462M268 412V462', { stroke: '#ffffff', strokeWidth: 7, strokeLinecap: 'round' }),
  };
  return body + fold + dress[wear];
}

function features(face: Face): string {
  const { beard, glasses, bindi, older } = face;
  const hairColour = browOf(face);
  // The highlight sits up and to the right in both eyes, as if from one light. The lenses use the
  // same centres, 205 and 275 at y 214, so eyes and glasses must move together.
  const eye = (x: number) =>
    ellipse(x, 214, 7.5, 9, { fill: '#20150f' }) + circle(x + 2.5, 210, 2.6, { fill: '#ffffff' });
  // Without the const assertion the line cap would widen to a plain string and lose its literal
  // type.
  const stroke = { fill: 'none', strokeLinecap: 'round' as const };
  // The full beard goes under the mouth and the moustache over it, so the smile stays visible in
  // between. Glasses come last, to lie over the eyes and brows. Options that are off give an empty
  // string, because join would write a bare false into the markup as text.
  return [
    ellipse(186, 252, 19, 12, { fill: '#f2643d', opacity: 0.2 }),
    ellipse(294, 252, 19, 12, { fill: '#f2643d', opacity: 0.2 }),
    beard === 'full'
      ? path('M164 228Q166 330 240 338Q314 330 316 228Q300 266 272 262Q240 252 208 262Q180 266 164 228Z', {
          fill: hairColour,
        })
      : '',
    path('M186 188Q204 176 221 186M259 186Q276 176 294 188', {
      ...stroke,
      stroke: hairColour,
      strokeWidth: 7,
    }),
    eye(205),
    eye(275),
    path('M240 218Q231 244 244 247', { ...stroke, stroke: '#000000', strokeWidth: 5, opacity: 0.24 }),
    path('M214 274Q240 300 266 274Q240 281 214 274Z', {
      fill: '#ffffff',
      stroke: '#8a3b2c',
      strokeWidth: 5,
      strokeLinejoin: 'round',
    }),
    beard
      ? path('M202 268Q220 250 240 260Q260 250 278 268Q258 272 240 267Q222 272 202 268Z', {
          fill: hairColour,
        })
      : '',
    older
      ? path('M184 262Q190 276 188 288M296 262Q290 276 292 288M206 148Q240 141 274 148', {
          ...stroke,
          stroke: '#000000',
          strokeWidth: 4,
          opacity: 0.13,
        })
      : '',
    bindi ? circle(240, 176, 6, { fill: '#c2213f' }) : '',
    glasses
      ? [205, 275]
          .map((x) =>
            circle(x, 214, 28, { fill: '#ffffff', fillOpacity: 0.16, stroke: '#2b2233', strokeWidth: 6 }),
          )
          .join('') +
        path('M233 212Q240 207 247 212M177 210L162 204M303 210L318 204', {
          ...stroke,
          stroke: '#2b2233',
          strokeWidth: 6,
        })
      : '',
  ].join('');
}
