/*
 * Builds the animal pictures as strings of SVG markup on a 400 by 300 canvas. The text before the
 * first hyphen of a picture's name selects a function here, which receives that picture's ink and
 * returns markup for drawPicture to wrap in an svg element. SVG paints in document order, so the
 * order of the joined parts decides what covers what: scene first, then body, then details. The
 * import of Drawings stays type-only because draw.ts imports ANIMALS as a value, and a real import
 * would close a cycle.
 */
import type { Drawings } from './draw';
import { mix, type Ink } from './ink';
import { countryside, photoBackground, room } from './scenes';
import { box, dot, faint, line, oval, place, shadow, shape, times } from './shapes';

const eye = (x: number, y: number, size = 7, iris = '#3B3F46') =>
  dot(x, y, size, iris) + dot(x - size * 0.3, y - size * 0.35, size * 0.32, '#FFFFFF');

/**
 * Takes the colour as an argument so that the caller picks it once and the two eyes match. The cat
 * paints its pupils at these same centres, 174 and 226 across, so both places must move together.
 */
const catEyes = (iris: string) => eye(174, 118, 10, iris) + eye(226, 118, 10, iris);

/**
 * The shadow is painted before the body, so the legs, which the callers end at y 250, stand on top
 * of it.
 */
const meadow = (ink: Ink, body: string) =>
  countryside(ink, '#9DBB7D') + shadow(200, 252, 130, 10) + body;

/**
 * Names are split on hyphens before the lookup, so a key that contains one could not be reached.
 */
export const ANIMALS: Drawings = {
  cat: (ink) =>
    room(ink) +
    shadow(200, 268, 90, 9) +
    line('M264 250 Q330 244 306 176', ink.main, 19) +
    shape('M134 266 Q128 172 200 168 Q272 172 266 266Z', ink.main) +
    shape('M172 266 Q170 206 200 200 Q230 206 228 266Z', ink.tint) +
    shape('M138 116 L130 54 L178 80Z M262 116 L270 54 L222 80Z', ink.main) +
    shape('M143 96 L140 70 L164 84Z M257 96 L260 70 L236 84Z', '#E3B0A8') +
    oval(200, 124, 68, 58, ink.main) +
    catEyes(ink.pick(['#6E9A62', '#5B8DB8', '#C79244'])) +
    dot(174, 118, 4, '#20242C') +
    dot(226, 118, 4, '#20242C') +
    shape('M193 138 H207 L200 146Z', '#D08A84') +
    line('M200 146 q-8 10 -16 3 M200 146 q8 10 16 3', ink.deep, 2.5) +
    faint(
      line('M158 140 L118 134 M158 147 L120 152 M242 140 L282 134 M242 147 L280 152', ink.deep, 2),
      0.7,
    ),
  dog: (ink) =>
    countryside(ink, '#9DBB7D') +
    shadow(200, 270, 96, 9) +
    shape('M132 270 Q126 186 200 176 Q274 186 268 270Z', ink.main) +
    oval(200, 130, 64, 60, ink.main) +
    shape(
      'M142 92 Q104 100 112 168 Q136 176 148 128Z M258 92 Q296 100 288 168 Q264 176 252 128Z',
      ink.shade,
    ) +
    oval(200, 156, 34, 28, ink.tint) +
    eye(176, 122) +
    eye(224, 122) +
    oval(200, 143, 11, 8, '#34373D') +
    line('M200 152 V162 M184 164 Q200 178 216 164', ink.deep, 3) +
    shape('M192 170 H208 Q210 190 200 190 Q190 190 192 170Z', '#D98A8A') +
    shape('M150 186 Q200 212 250 186 L250 198 Q200 226 150 198Z', '#C4524A') +
    dot(200, 214, 7, '#E3BA57'),
  cow: (ink) =>
    meadow(
      ink,
      line('M138 196 V250 M164 200 V250 M252 200 V250 M278 194 V250', ink.shade, 17) +
        shape(
          'M112 136 Q118 112 160 114 H270 Q302 116 300 160 Q298 206 262 208 H158 Q110 206 112 136Z',
          ink.main,
        ) +
        shape('M190 114 H246 Q250 150 222 156 Q190 152 190 114Z', '#FBF8F2') +
        shape('M64 124 Q66 96 100 94 L136 110 Q140 150 116 166 L78 168 Q60 160 64 124Z', ink.main) +
        oval(78, 156, 22, 15, '#E5C2B0') +
        eye(100, 122, 6) +
        line('M96 96 Q84 74 66 80 M118 100 Q126 78 142 80', '#EAD7B6', 7) +
        line('M300 140 Q322 160 312 204', ink.shade, 5),
    ),
  // The 11 wool puffs step by 0.571 radians, about a full turn divided by 11, so they close an
  // ellipse round (206, 158) without a gap; a different count needs a different step. Picking
  // inside the callback lets the puffs differ in shade, and the large oval then fills the middle.
  sheep: (ink) =>
    meadow(
      ink,
      line('M152 200 V250 M176 204 V250 M238 204 V250 M262 200 V250', '#5D4A42', 11) +
        times(11, (index) =>
          dot(
            206 + Math.cos(index * 0.571) * 68,
            158 + Math.sin(index * 0.571) * 34,
            29,
            ink.pick(['#FBF8F2', '#F4EFE4', '#EFE8DA']),
          ),
        ) +
        oval(206, 158, 72, 40, '#FBF8F2') +
        oval(112, 138, 27, 33, '#6B564C') +
        dot(118, 110, 19, '#FBF8F2') +
        oval(142, 130, 16, 8, '#6B564C') +
        eye(106, 134, 5, '#20242C'),
    ),
  horse: (ink) =>
    meadow(
      ink,
      line('M154 190 L148 250 M178 194 V250 M254 194 V250 M278 186 L284 250', ink.shade, 14) +
        shape(
          'M138 130 Q160 122 264 126 Q300 130 294 170 Q286 202 246 200 H168 Q134 196 138 130Z',
          ink.main,
        ) +
        shape(
          'M138 166 Q120 120 104 92 L72 106 Q60 108 62 96 L98 56 L112 46 L118 60 Q152 84 172 132Z',
          ink.main,
        ) +
        shape('M112 50 Q156 70 178 130 L160 126 Q138 84 108 66Z', ink.deep) +
        line('M294 140 Q328 160 314 220', ink.deep, 14) +
        eye(98, 76, 4.5, '#20242C'),
    ),
  // Each bird is drawn round its own origin and then placed at y 148. Its feet end at 66, which
  // lands on the perch line at y 214, and at about 210 for the bird scaled by 0.94, still within
  // the perch's thickness.
  bird: (ink) =>
    photoBackground(ink) +
    line('M70 214 H330', ink.wood, 10) +
    [150, 250]
      .map((x, index) =>
        place(
          shape('M-6 44 L10 122 L24 116 L18 40Z', ink.shade) +
            oval(0, 6, 36, 52, index ? ink.main : '#E7E4DA') +
            shape('M-2 -16 Q34 -4 30 48 Q4 50 -2 -16Z', ink.shade) +
            dot(-4, -52, 26, '#EFD27E') +
            shape('M-4 -76 Q-14 -104 6 -112 Q2 -94 10 -76Z', '#EFD27E') +
            dot(-10, -46, 9, '#E08E5A') +
            eye(-10, -60, 4, '#20242C') +
            shape('M-29 -54 L-42 -46 L-28 -42Z', '#8B939C') +
            line('M-8 56 V66 M8 56 V66', '#8B939C', 4),
          x,
          148,
          0,
          index ? 1 : 0.94,
        ),
      )
      .join(''),
  // The fish rows mix numbers with a colour string, so TypeScript sees each element as either
  // type; Number and String give the helpers the types they expect.
  aquarium: (ink) =>
    room(ink) +
    box(60, 238, 280, 30, ink.wood, 4) +
    box(70, 78, 260, 162, '#DCEBF0', 6) +
    box(76, 96, 248, 138, mix(ink.main, '#CFEAF0', 0.45)) +
    shape('M76 220 Q140 206 200 220 T324 216 V234 H76Z', '#E2CFA8') +
    times(5, (index) =>
      line(
        `M${100 + index * 18} 222 q${index % 2 ? 9 : -9} -26 0 -48 t0 ${-20 - index * 4}`,
        '#6E9A62',
        6,
      ),
    ) +
    [
      [214, 136, '#E08E5A'],
      [270, 172, '#E3BA57'],
      [186, 184, '#C4524A'],
    ]
      .map(([x, y, colour]) =>
        place(
          oval(0, 0, 19, 11, String(colour)) +
            shape('M15 0 L32 -11 V11Z', String(colour)) +
            dot(-9, -2, 2.5, '#20242C'),
          Number(x),
          Number(y),
        ),
      )
      .join('') +
    times(5, (index) => dot(300, 200 - index * 22, 3 + (index % 3), '#FFFFFF')) +
    box(66, 72, 268, 12, '#34373D', 4),
  // The shell is painted after the legs and neck to hide where they join. Its plates are 44 wide
  // and 44 apart, so they touch.
  turtle: (ink) =>
    countryside(ink, '#C9B183') +
    shadow(200, 252, 130, 10) +
    oval(128, 242, 22, 13, ink.tint) +
    oval(262, 242, 22, 13, ink.tint) +
    shape('M290 222 Q340 226 338 184 Q330 160 306 170 Q288 184 284 212Z', ink.tint) +
    eye(322, 182, 4.5, '#20242C') +
    shape('M88 232 Q92 118 196 118 Q300 120 304 232Z', ink.main) +
    times(3, (index) =>
      shape(`M${134 + index * 44} 178 l22 -15 l22 15 v26 l-22 15 l-22 -15Z`, ink.shade),
    ) +
    box(80, 222, 232, 14, ink.deep, 7),
};
