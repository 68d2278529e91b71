/*
 * Turns a palette, `ink`, into strings of SVG shapes, one function for each garment or accessory.
 * The pieces are joined with `+`, and SVG paints in document order, so a later piece covers an
 * earlier one: the background comes first, then the item, then its details. Clothes that hang are
 * passed to `rail`, which puts the wall and the hanger behind them; the others start with
 * `photoBackground` and a shadow. The functions share no state.
 */
import type { Drawings } from './draw';
import { mix, type Ink } from './ink';
import { gradient, photoBackground } from './scenes';
import { box, dot, faint, line, oval, place, ring, shadow, shape, times } from './shapes';

/** A plain wall with a rail, for clothes on a hanger. */
const rail = (ink: Ink, cloth: string) =>
  box(0, 0, 400, 300, mix(ink.back, '#FFFFFF', 0.2)) +
  faint(shape('M260 0 H400 V300 H150Z', '#FFFFFF'), 0.25) +
  box(0, 34, 400, 7, ink.wood, 3) +
  line('M200 40 q14 -4 10 10 q-10 6 -10 14', '#8B939C', 4) +
  line('M140 86 L200 62 L260 86', ink.wood, 7) +
  cloth;

/**
 * Coordinates are absolute on the 400 by 300 area that `rail` fills, with y growing downwards.
 * Parts that touch rely on matching numbers, so moving one means moving its neighbours.
 */
export const WEAR: Drawings = {
  // The folds fan out towards the hem because the step grows from 12 at the top to 34 at the
  // bottom: index 0 runs from x 182 to 150, index 3 from 218 to 252.
  dress: (ink) =>
    rail(
      ink,
      shape(
        'M164 76 L178 72 Q200 100 222 72 L236 76 L230 136 Q276 216 286 274 H114 Q124 216 170 136Z',
        ink.main,
      ) +
        shape('M170 136 H230 L234 150 H166Z', ink.accent) +
        times(4, (index) =>
          line(
            `M${182 + index * 12} 154 Q${170 + index * 20} 214 ${150 + index * 34} 270`,
            ink.shade,
            3,
          ),
        ),
    ),
  abaya: (ink) =>
    rail(
      ink,
      shape(
        'M160 80 L186 70 H214 L240 80 L300 196 L268 210 L250 172 L262 280 H138 L150 172 L132 210 L100 196Z',
        ink.main,
      ) +
        line('M200 74 V280', ink.tint, 3) +
        line('M104 190 L130 204 M296 190 L270 204', '#CFA25A', 5) +
        times(8, (index) => dot(208, 96 + index * 22, 2.5, '#CFA25A')),
    ),
  // The zip starts at y 136, while the collar ends at 140, so the two overlap and leave no gap.
  jacket: (ink) =>
    rail(
      ink,
      shape(
        'M148 82 L182 70 H218 L252 82 L290 214 L262 224 L246 162 V256 H154 V162 L138 224 L110 214Z',
        ink.main,
      ) +
        shape('M182 70 L200 112 L218 70 L226 74 L208 140 H192 L174 74Z', ink.shade) +
        line('M200 136 V254', '#C9CED2', 4) +
        line('M164 202 H186 M214 202 H236', ink.deep, 5),
    ),
  // Each shirt lies 32 higher than the one before. Index 4 has its top at 222 - 128 = 94, where
  // the fixed neckline starts, so another count or step must move the neckline too.
  tshirts: (ink) =>
    photoBackground(ink) +
    shadow(200, 256, 130, 12) +
    times(5, (index) => {
      // Kept in a variable because the crease is a darker mix of the same shirt's colour.
      const colour = ink.pick([ink.main, ink.accent, ink.tint, '#F1F0EC', ink.shade]);
      return (
        box(92, 222 - index * 32, 216, 32, colour, 9) +
        line(`M104 ${246 - index * 32} H296`, mix(colour, '#20242C', 0.2), 2)
      );
    }) +
    shape('M170 94 Q200 116 230 94', '#E9E3D6'),
  // The shoes are added after `rail`, so they lie over the whole scene. Their path is relative
  // after the first point, so one path serves both x values. Without `join('')`, a comma would
  // land between them.
  babyclothes: (ink) =>
    rail(
      ink,
      shape(
        'M162 84 L184 76 Q200 90 216 76 L238 84 L262 124 L240 136 L232 122 V196 Q216 214 200 196 Q184 214 168 196 V122 L160 136 L138 124Z',
        ink.main,
      ) +
        dot(200, 144, 16, '#FBF8F2') +
        dot(190, 132, 6, '#FBF8F2') +
        dot(210, 132, 6, '#FBF8F2') +
        dot(195, 143, 2.5, '#5D4A42') +
        dot(205, 143, 2.5, '#5D4A42'),
    ) +
    [104, 262].map((x) => shape(`M${x} 226 h22 v24 h18 q6 16 -8 16 h-32Z`, ink.accent)).join(''),
  sneaker: (ink) =>
    photoBackground(ink) +
    shadow(200, 244, 145, 12) +
    shape(
      'M74 212 Q62 150 84 108 Q92 100 104 108 Q122 132 152 112 L176 94 Q188 92 194 102 Q214 142 262 160 Q330 172 338 212Z',
      ink.main,
    ) +
    shape('M74 212 Q64 160 82 116 Q98 140 112 150 Q108 186 118 212Z', ink.accent) +
    shape('M262 160 Q330 172 338 212 H270 Q254 190 262 160Z', ink.tint) +
    line('M130 196 Q184 196 232 158', ink.accent, 12) +
    times(4, (index) => line(`M${186 + index * 17} ${110 + index * 14} l-20 15`, ink.deep, 4)) +
    box(66, 208, 280, 24, '#FBFAF6', 11) +
    line('M80 220 H332', '#C9CED2', 3),
  // The handle comes before the body, which hides its ends: they reach y 128 and the body starts
  // at 122.
  bag: (ink) =>
    photoBackground(ink) +
    shadow(200, 256, 110, 11) +
    line('M148 128 Q150 44 200 44 Q250 44 252 128', ink.shade, 10) +
    shape('M102 122 H298 L314 240 Q314 252 302 252 H98 Q86 252 86 240Z', ink.main) +
    shape('M102 122 H298 L303 158 Q200 208 97 158Z', ink.shade) +
    box(186, 172, 28, 20, '#CFA25A', 5) +
    faint(line('M100 236 H300', ink.tint, 2), 0.8),
  // The wheels reach up to y 250 and the case ends at 254, so they overlap it and do not float.
  suitcase: (ink) =>
    photoBackground(ink) +
    shadow(200, 264, 86, 9) +
    line('M172 72 V34 H228 V72', '#8B939C', 7) +
    box(130, 66, 140, 188, ink.main, 18) +
    times(5, (index) => line(`M${150 + index * 25} 82 V240`, ink.shade, 5)) +
    box(184, 72, 32, 9, ink.deep, 4) +
    dot(150, 258, 8, '#34373D') +
    dot(250, 258, 8, '#34373D'),
  // The hour marks are drawn around the origin, then moved to the centre of the dial and turned by
  // 30 degrees each. `index % 3` is 0 at the quarters, which get the longer mark of 13.
  wristwatch: (ink) =>
    photoBackground(ink) +
    shadow(200, 266, 70, 8) +
    shape(
      'M172 90 L178 22 H222 L228 90Z M172 210 L178 272 H222 L228 210Z',
      ink.pick(['#7A5A42', '#34373D', ink.shade]),
    ) +
    dot(200, 150, 70, ink.main) +
    dot(200, 150, 60, ink.pick(['#FBF8F2', '#35506F', '#34373D'])) +
    times(12, (index) =>
      place(box(-1.5, -54, 3, index % 3 ? 7 : 13, '#CFA25A', 1), 200, 150, index * 30),
    ) +
    line('M200 150 L178 124 M200 150 L226 132', '#C9CED2', 4) +
    line('M200 150 V190', '#C4524A', 2) +
    dot(200, 150, 4, '#C9CED2') +
    box(268, 142, 12, 16, ink.shade, 4),
  // The name given to `gradient` must stay the same as the one in `url(#scent)`, or the liquid
  // loses its fill.
  perfume: (ink) =>
    photoBackground(ink) +
    shadow(200, 254, 90, 10) +
    gradient('scent', mix(ink.main, '#FFFFFF', 0.6), ink.main) +
    box(130, 108, 140, 144, '#F4F1EA', 16) +
    box(142, 128, 116, 112, 'url(#scent)', 9) +
    box(178, 84, 44, 26, '#CFA25A', 3) +
    box(170, 44, 60, 42, ink.deep, 7) +
    faint(shape('M150 130 H170 L156 240 H146Z', '#FFFFFF'), 0.6) +
    oval(300, 240, 24, 8, ink.accent),
  // Both lenses come from one function of their centre x. The frames end at 190 and 210, so the
  // bridge from 186 to 214 overlaps each by 4.
  sunglasses: (ink) =>
    photoBackground(ink) +
    shadow(200, 226, 130, 10) +
    line('M84 128 Q70 92 112 80 M316 128 Q330 92 288 80', ink.main, 7) +
    [132, 268]
      .map(
        (x) =>
          shape(
            `M${x - 58} 122 Q${x} 104 ${x + 58} 122 Q${x + 60} 196 ${x} 198 Q${x - 60} 196 ${x - 58} 122Z`,
            ink.main,
          ) +
          shape(
            `M${x - 49} 129 Q${x} 114 ${x + 49} 129 Q${x + 50} 187 ${x} 188 Q${x - 50} 187 ${x - 49} 129Z`,
            '#4B5C66',
          ) +
          faint(
            shape(`M${x - 34} 130 L${x - 6} 126 L${x - 30} 182 L${x - 42} 168Z`, '#FFFFFF'),
            0.25,
          ),
      )
      .join('') +
    line('M186 132 Q200 122 214 132', ink.main, 8),
  // This key does not hide the imported `ring`, since an object key creates no variable. The
  // band's lowest point, 142 + 54 = 196, falls inside the box.
  ring: (ink) =>
    photoBackground(ink) +
    shadow(200, 252, 90, 10) +
    box(110, 196, 180, 54, '#35506F', 10) +
    box(122, 190, 156, 24, '#4A6A8C', 8) +
    ring(200, 142, 54, ink.main, 13) +
    faint(ring(200, 142, 57, '#FFFFFF', 3), 0.7) +
    shape('M180 78 L190 62 H210 L220 78 L200 100Z', '#DCEBF0') +
    line('M180 78 H220 M190 62 L200 78 L210 62', '#A9C4D1', 2),
};
