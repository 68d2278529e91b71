/*
 * Turns an Ink into SVG text for leisure, children's, learning and digital listings, one function
 * per name, with bicycle taken from the vehicle drawings. Pieces are joined as strings and painted
 * in that order, so a later piece covers an earlier one. Similar subjects share a frame: guitar
 * and oud pass their parts to instrument, and the digital goods pass their content to page. Groups
 * that tilt or scale are drawn around 0, 0 and then placed. Among the drawings written here, books
 * alone takes random numbers from the ink, so its result depends on how many were taken before.
 */
import type { Drawings } from './draw';
import { mix, type Ink } from './ink';
import { countryside, gradient, photoBackground, room } from './scenes';
import { box, dot, faint, line, oval, place, ring, shadow, shape, times } from './shapes';
import { bicycle } from './vehicles';

/** A guitar or an oud, which differ only in their belly and sound hole. */
const instrument = (ink: Ink, belly: string, soundHole: string) =>
  photoBackground(ink) +
  shadow(200, 264, 90, 9) +
  place(
    box(-9, -170, 18, 130, '#5D4230', 3) +
      belly +
      soundHole +
      times(4, (index) => line(`M${-5 + index * 3.3} -164 V56`, '#F4EFE4', 1)) +
      box(-24, 52, 48, 8, '#5D4230', 2),
    200,
    174,
    14,
  );

/**
 * Content uses the sheet's own coordinates, -150 to 150 across and -100 to 100 down, with 0, 0 in
 * the middle. It is placed together with the sheet, so both tilt by the same -2 degrees. No
 * clipping is done here, so content has to stay within those bounds.
 */
const page = (ink: Ink, content: string) =>
  box(0, 0, 400, 300, mix(ink.back, '#FFFFFF', 0.1)) +
  shadow(200, 162, 170, 120) +
  place(box(-150, -100, 300, 200, '#FFFFFF', 8) + content, 200, 150, -2);

/** Things for children, sport, music and learning, and digital goods. */
export const LEISURE_DRAWINGS: Drawings = {
  bicycle,
  // The wheels come last to cover the ends of the crossed legs, which stop at x 156 and 236, close
  // to the wheel centres at 150 and 242.
  stroller: (ink) =>
    room(ink) +
    shadow(200, 268, 110, 9) +
    shape('M118 160 Q120 84 200 82 V160Z', ink.shade) +
    line('M200 84 V160 M148 104 L200 160', ink.tint, 3) +
    shape('M118 160 H278 Q272 216 220 218 H168 Q124 212 118 160Z', ink.main) +
    line('M272 164 L316 92 H340', '#565D65', 8) +
    line('M160 216 L236 254 M236 216 L156 254', '#8B939C', 7) +
    [150, 242].map((x) => dot(x, 252, 18, '#34373D') + dot(x, 252, 8, '#C9CED2')).join(''),
  // The buckle is painted over the lower ends of both straps, at 196, 200 and 204, 200, so they
  // seem to meet in it. The seat is the back's accent colour with a quarter of white, which keeps
  // the two apart.
  carseat: (ink) =>
    photoBackground(ink) +
    shadow(200, 262, 90, 10) +
    shape(
      'M136 52 Q200 24 264 52 L272 190 L290 236 Q290 258 268 258 H132 Q110 258 110 236 L128 190Z',
      ink.main,
    ) +
    shape('M154 70 Q200 50 246 70 L250 186 H150Z', ink.accent) +
    shape('M150 186 H250 L262 236 H138Z', mix(ink.accent, '#FFFFFF', 0.25)) +
    line('M172 84 L196 200 M228 84 L204 200', '#34373D', 8) +
    box(186, 190, 28, 21, '#C4524A', 5),
  // The bars are evenly spread from x 92 to 308, which leaves 8 to the posts at 84 and 316. Rails
  // and posts follow so that they cover the bar ends. The toys take their colour by index, so the
  // list needs a colour for each x.
  crib: (ink) =>
    room(ink) +
    shadow(200, 268, 130, 9) +
    box(86, 186, 228, 30, ink.accent, 6) +
    times(11, (index) => line(`M${92 + index * 21.6} 118 V246`, mix(ink.wood, '#FFFFFF', 0.4), 6)) +
    line('M78 112 H322 M78 246 H322', ink.wood, 11) +
    line('M84 104 V268 M316 104 V268', ink.wood, 10) +
    line('M200 0 V34 M164 34 H236', '#8B939C', 3) +
    [166, 200, 234]
      .map(
        (x, index) =>
          line(`M${x} 34 V${56 + (index % 2) * 14}`, '#8B939C', 2) +
          dot(x, 64 + (index % 2) * 14, 9, ['#E3BA57', '#D995A4', '#8FB6C9'][index]!),
      )
      .join(''),
  // Number and String are there for the type checker, because each row mixes numbers with a
  // colour; the values stay the same. Rows are 60 apart and blocks 58 high, leaving a gap of 2.
  // Odd blocks get a ring at their exact centre, x + 31 and y + 29, and even ones a triangle.
  blocks: (ink) =>
    photoBackground(ink) +
    shadow(200, 258, 130, 11) +
    [
      [96, 196, '#C4524A'],
      [166, 196, '#5B8DB8'],
      [236, 196, '#E3BA57'],
      [130, 136, '#5F8F6B'],
      [200, 136, '#DE8A4E'],
      [166, 76, '#8B7BB0'],
    ]
      .map(
        ([x, y, colour], index) =>
          box(Number(x), Number(y), 62, 58, String(colour), 7) +
          (index % 2
            ? ring(Number(x) + 31, Number(y) + 29, 13, '#FBF8F2', 6)
            : shape(`M${Number(x) + 31} ${Number(y) + 13} l17 30 h-34Z`, '#FBF8F2')),
      )
      .join(''),
  // The wheels are painted after the deck and the steering column, so they hide the lower end of
  // the column and the ends of the deck.
  kickscooter: (ink) =>
    countryside(ink, '#B9BDB8') +
    shadow(200, 258, 130, 9) +
    line('M268 232 L244 70', ink.main, 10) +
    line('M222 72 L266 64', '#34373D', 11) +
    box(110, 214, 156, 13, ink.shade, 6) +
    box(116, 209, 118, 6, '#565D65', 3) +
    [112, 280].map((x) => dot(x, 234, 22, '#34373D') + dot(x, 234, 11, '#9AA1A8')).join('') +
    dot(252, 100, 7, '#FFF3D0'),
  // The console's casing and screen are placed as one group, so both turn by -10 degrees around
  // the same point and the screen stays centred in its frame.
  treadmill: (ink) =>
    room(ink) +
    shadow(200, 268, 150, 9) +
    shape('M70 236 L300 226 L318 246 L70 256Z', ink.main) +
    shape('M84 238 L286 229 L296 238 L84 247Z', '#565D65') +
    line('M288 232 L250 96', ink.shade, 12) +
    line('M250 128 L196 134', '#8B939C', 8) +
    place(box(-42, -18, 84, 40, '#34373D', 7) + box(-32, -10, 64, 22, '#8FB6C9', 3), 244, 88, -10),
  // The smaller dumbbell comes first and so lies behind. Its shadow scales with it: y 150 + 40 *
  // 0.8 is 182, against 256 for the front one. A side of -1 or 1 mirrors the weights around the
  // bar's middle, with the inner ones centred at -70 and 70.
  dumbbell: (ink) =>
    photoBackground(ink) +
    [
      [150, 0.8],
      [214, 1.05],
    ]
      .map(
        ([y, size]) =>
          shadow(200, y! + 40 * size!, 130 * size!, 9) +
          place(
            box(-100, -7, 200, 14, '#C9CED2', 6) +
              [-1, 1]
                .map(
                  (side) =>
                    box(side * 70 - 12, -36, 24, 72, ink.main, 7) +
                    box(side * 94 - 9, -27, 18, 54, ink.shade, 6),
                )
                .join(''),
            200,
            y!,
            0,
            size,
          ),
      )
      .join(''),
  // The darker right side is laid over the full triangle, then the dark opening over both, and
  // last the light flap, which covers the opening's left part from x 150 to 174 at the ground.
  tent: (ink) =>
    countryside(ink, '#8FAE7E') +
    shadow(200, 256, 150, 10) +
    shape('M200 84 L338 252 H62Z', ink.main) +
    shape('M200 84 L338 252 H262Z', ink.shade) +
    shape('M200 108 L236 252 H150Z', '#5D4A42') +
    shape('M200 108 L174 252 H150Z', ink.tint) +
    line('M62 252 L36 262 M338 252 L364 262', '#F4EFE4', 3) +
    line('M316 250 l22 10 M338 250 l-22 10', '#6B4630', 6) +
    shape('M327 222 q15 17 0 30 q-15 -13 0 -30Z', '#E8A64E'),
  // The head is written as a raw ellipse because it needs an outline and no fill. The strings are
  // sized to it: the outer ones, at x -36 and 36, meet the ellipse near y -101 and 1, so they run
  // from -100 to 0. A change to its radii means new string lengths.
  racket: (ink) =>
    countryside(ink, '#C98B63') +
    line('M0 232 H400', '#F4EFE4', 5) +
    place(
      ring(0, -60, 1, ink.main, 0) +
        `<ellipse cx="0" cy="-50" rx="54" ry="68" fill="none" stroke="${ink.main}" stroke-width="10"/>` +
        faint(
          times(7, (index) =>
            line(`M${-36 + index * 12} -100 V0 M-44 ${-90 + index * 13} H44`, '#FBF8F2', 1.5),
          ),
          0.9,
        ) +
        line('M-20 16 L0 40 L20 16', ink.main, 8) +
        box(-9, 38, 18, 76, '#34373D', 6),
      184,
      142,
      -24,
    ) +
    shadow(298, 254, 26, 5) +
    dot(298, 232, 22, '#D6DC6A') +
    line('M280 222 Q300 232 288 252', '#FBF8F2', 3),
  // A gradient over the whole canvas replaces the usual backdrop. The bubbles look scattered but
  // are fixed: the remainder by 190 wraps their height, so index 4 gives 212, then 22, and lands
  // at x 228, y 82. The two lenses mirror each other around x 200.
  divemask: (ink) =>
    gradient('sea', '#8FCBD2', '#3F7F90') +
    box(0, 0, 400, 300, 'url(#sea)') +
    times(8, (index) =>
      ring(40 + index * 47, 60 + ((index * 53) % 190), 5 + (index % 3) * 3, '#DDF3F2', 2),
    ) +
    shape(
      'M90 110 Q200 84 310 110 Q330 188 262 196 Q226 196 214 162 H186 Q174 196 138 196 Q70 188 90 110Z',
      ink.deep,
    ) +
    shape(
      'M106 122 Q150 106 190 110 V146 Q176 182 140 182 Q92 178 106 122Z M294 122 Q250 106 210 110 V146 Q224 182 260 182 Q308 178 294 122Z',
      '#CFEAF0',
    ) +
    line('M330 40 V190 Q328 226 282 216', '#E3BA57', 12) +
    faint(shape('M122 120 L150 114 L128 168 L112 156Z', '#FFFFFF'), 0.7),
  // Each book takes two random numbers, first for its height and then for its colour. Calling this
  // twice with one ink gives different books, since the sequence goes on.
  books: (ink) =>
    room(ink) +
    box(48, 226, 304, 13, ink.wood, 3) +
    times(11, (index) => {
      // The random number stays below 1, so heights run from 96 to just under 148. Taking it after
      // the colour would change every book.
      const height = 96 + ink.random() * 52;
      // The pick multiplies a random number by the length of this list, so adding or removing a
      // colour can change any book. With 7 colours, 0.5 gives index 3.
      const colour = ink.pick([
        ink.main,
        ink.accent,
        ink.shade,
        '#35506F',
        '#A8553E',
        '#5F8F6B',
        '#CFA25A',
      ]);
      // Subtracting the height from 226 makes every book stand on the shelf whatever its height.
      // Books are 22 wide at steps of 25, so the last ends at 334, before the shelf's end at 352.
      // The upper band follows the top of the book, 14 below it, and the lower one stays at y 206.
      return (
        box(62 + index * 25, 226 - height, 22, height, colour, 2) +
        box(66 + index * 25, 240 - height, 14, 5, '#F4EFE4', 1) +
        box(66 + index * 25, 206, 14, 3, '#F4EFE4', 1)
      );
    }),
  // The neck reaches down to -40 and the belly starts at -54, so the belly, which is painted
  // later, hides the join. The strings come after the sound hole and cross it, ending on the
  // bridge.
  guitar: (ink) =>
    instrument(
      ink,
      shape(
        'M0 -54 Q40 -62 40 -24 Q40 -6 54 14 Q66 74 0 80 Q-66 74 -54 14 Q-40 -6 -40 -24 Q-40 -62 0 -54Z',
        ink.main,
      ),
      dot(0, 4, 18, '#3F2E24') + ring(0, 4, 22, ink.tint, 3),
    ),
  // The faint arc is part of the belly argument so that it stays under the three sound holes and
  // the strings.
  oud: (ink) =>
    instrument(
      ink,
      shape('M0 -60 Q70 -20 66 34 Q58 86 0 86 Q-58 86 -66 34 Q-70 -20 0 -60Z', ink.main) +
        faint(line('M-50 20 Q0 -30 50 20', ink.deep, 2), 0.5),
      ring(0, 10, 19, ink.deep, 5) +
        dot(0, 10, 13, '#3F2E24') +
        dot(-24, 44, 8, '#3F2E24') +
        dot(24, 44, 8, '#3F2E24'),
    ),
  // Lines mark the edges between white keys, and each black key is centred on one: at index 0 it
  // spans 64 to 74 around the line at 69. Leaving out remainders 2 and 6 of 7 gives the usual
  // groups of two and three, as on a keyboard that starts at C.
  piano: (ink) =>
    room(ink) +
    shadow(200, 270, 160, 9) +
    box(52, 132, 296, 34, ink.main, 6) +
    box(52, 160, 296, 36, '#FDFCF8', 3) +
    times(
      17,
      (index) =>
        line(`M${69 + index * 17} 160 V196`, '#D6D2C8', 1.5) +
        (index % 7 === 2 || index % 7 === 6 ? '' : box(64 + index * 17, 160, 10, 20, '#2B2F35', 2)),
    ) +
    line('M80 196 L70 268 M320 196 L330 268 M74 240 H326', ink.main, 9) +
    shape('M160 132 L168 92 H232 L240 132Z', '#FBF8F2') +
    times(4, (index) => line(`M178 ${102 + index * 7} H222`, '#8B939C', 1.5)),
  // The land is painted from the back forwards, and the lower ground covers the foot of the hills
  // from y 170. The pale reflection is centred on x 220 like the sun, so the two need to move
  // together.
  painting: (ink) =>
    box(0, 0, 400, 300, mix(ink.back, '#FFFFFF', 0.2)) +
    shadow(204, 158, 166, 118) +
    box(58, 44, 284, 208, ink.wood, 3) +
    gradient('dusk', '#F0B27C', '#F8DFB8') +
    box(72, 58, 256, 180, 'url(#dusk)') +
    dot(220, 132, 20, '#FBEBC8') +
    shape('M72 150 Q130 128 190 146 T328 138 V180 H72Z', '#9B6F5A') +
    shape('M72 170 H328 V238 H72Z', '#C98A6A') +
    faint(box(206, 172, 28, 62, '#FBEBC8', 10), 0.6) +
    line('M132 200 V140', '#5D4230', 3) +
    shape('M134 128 L164 196 H134Z', '#FBF3E2') +
    shape('M108 198 H166 L156 210 H118Z', '#5D4230'),
  // Squares widen by 2.8 per row, and each row starts 11 further left, about four widenings, so
  // the board stays centred near x 200. Row 1, column 2 starts at 146.6, y 186, and is 26.8 wide.
  // The slant grows away from column 4. Only squares with an odd sum are painted; the wood shows
  // through for the rest. The piece whose size is not 1 gets a cross.
  chess: (ink) =>
    photoBackground(ink) +
    shape('M62 236 L110 164 H290 L338 236Z', ink.wood) +
    times(4, (row) =>
      times(8, (column) =>
        (row + column) % 2
          ? shape(
              `M${104 - row * 11 + column * (24 + row * 2.8)} ${170 + row * 16} h${24 + row * 2.8} l${(column - 4) * 2.6} 16 h-${25 + row * 2.8}Z`,
              '#F0DFC2',
            )
          : '',
      ),
    ) +
    box(62, 236, 276, 12, mix(ink.wood, '#20242C', 0.3), 2) +
    [
      [132, 1, '#F4EFE4'],
      [206, 1.3, '#4B3528'],
      [272, 1, '#F4EFE4'],
    ]
      .map(([x, size, colour]) =>
        place(
          oval(0, 0, 20, 6, String(colour)) +
            shape('M-13 -2 Q-5 -28 -9 -48 H9 Q5 -28 13 -2Z', String(colour)) +
            dot(0, -60, 13, String(colour)) +
            (size === 1 ? '' : line('M0 -72 V-86 M-6 -80 H6', String(colour), 4)),
          Number(x),
          206,
          0,
          Number(size),
        ),
      )
      .join(''),
  // The needles follow both balls so that they lie across them, and their knobs cover the upper
  // ends.
  yarn: (ink) =>
    photoBackground(ink) +
    shadow(200, 252, 140, 11) +
    [
      [146, 178, 66, ink.main],
      [262, 198, 48, ink.accent],
    ]
      .map(([x, y, size, colour]) => {
        // Rows hold numbers and a colour, so the type checker needs the conversion before the
        // arithmetic below.
        const radius = Number(size);
        // All the strands are multiples of the radius, so they fit a ball of any size. For radius
        // 48 the first starts at -43.2, -16.8 and ends at 43.2, -4.8. Their colour is the ball's
        // own with 35 percent white.
        return place(
          dot(0, 0, radius, String(colour)) +
            times(5, (index) =>
              line(
                `M${-radius * 0.9} ${-radius * 0.35 + index * radius * 0.2} Q0 ${-radius * 0.95 + index * radius * 0.3} ${radius * 0.9} ${-radius * 0.1 + index * radius * 0.14}`,
                mix(String(colour), '#FFFFFF', 0.35),
                3,
              ),
            ),
          Number(x),
          Number(y),
          24,
        );
      })
      .join('') +
    line('M96 78 L226 226 M236 74 L116 236', ink.wood, 6) +
    dot(96, 78, 8, ink.wood) +
    dot(236, 74, 8, ink.wood),
  // The stacks hold 4, 6 and 8 coins. A coin is a dark edge with its face 4 higher, and coins go
  // from the bottom up so that each covers most of the one below. The top face of the last stack
  // is at y 232 - 77, which is 155.
  coins: (ink) =>
    photoBackground(ink) +
    shadow(200, 250, 140, 11) +
    times(3, (stack) =>
      times(
        4 + stack * 2,
        (coin) =>
          oval(120 + stack * 80, 236 - coin * 11, 35, 12, ink.shade) +
          oval(120 + stack * 80, 232 - coin * 11, 35, 12, coin % 2 ? ink.main : ink.tint),
      ),
    ) +
    place(
      dot(0, 0, 38, ink.main) +
        ring(0, 0, 30, ink.shade, 3) +
        shape('M0 -19 l6 13 14 2 -10 10 2 14 -12 -7 -12 7 2 -14 -10 -10 14 -2Z', ink.tint),
      124,
      112,
    ),
  // The board is just over halfway from the ink's deep colour to a dark green, so it keeps a trace
  // of the main colour. The chalk is one group at 0.9 opacity. The books stack exactly: the desk
  // top is at y 238, the lower book spans 222 to 238 and the upper 208 to 222.
  blackboard: (ink) =>
    room(ink) +
    box(54, 36, 292, 168, ink.wood, 5) +
    box(64, 46, 272, 148, mix(ink.deep, '#2F4A3E', 0.55)) +
    faint(
      line(
        'M92 92 L132 92 L112 62Z M160 78 h40 M180 58 v40 M224 70 h34 M224 86 h34',
        '#F4EFE4',
        4,
      ) +
        line('M92 168 Q130 104 168 150 T250 128', '#F6DFA8', 4) +
        ring(294, 146, 21, '#F4EFE4', 4),
      0.9,
    ) +
    box(120, 200, 160, 8, mix(ink.wood, '#FFFFFF', 0.3), 2) +
    shadow(200, 270, 130, 8) +
    box(96, 238, 208, 13, mix(ink.wood, '#FFFFFF', 0.2), 3) +
    box(126, 222, 62, 16, ink.accent, 2) +
    box(132, 208, 52, 14, ink.main, 2) +
    dot(256, 226, 13, '#C4524A'),
  // The land lies on the ball and the pale highlight over both, so the shine crosses the land as
  // well. The arm and the stand come last and pass in front.
  globe: (ink) =>
    photoBackground(ink) +
    shadow(200, 262, 80, 9) +
    dot(200, 134, 82, ink.main) +
    shape(
      'M150 82 Q190 62 208 92 Q196 118 172 118 Q160 146 144 132 Q134 104 150 82Z M222 128 Q262 116 272 146 Q258 190 232 186 Q214 160 222 128Z M168 168 Q190 166 194 188 Q184 206 172 198Z',
      '#A9C49B',
    ) +
    faint(oval(172, 98, 34, 24, '#FFFFFF'), 0.25) +
    line('M134 62 Q90 132 148 206 Q200 250 262 214', ink.wood, 7) +
    line('M204 222 V252', ink.wood, 8) +
    oval(204, 256, 48, 9, ink.wood),
  // One path draws a line on both pages, so they stay level. The last three lines on the right
  // stop at 60 instead of 108, like the end of a paragraph. The spine comes after the pages to
  // cover their join, and the pencil is placed on its own to have its own tilt.
  notebook: (ink) =>
    photoBackground(ink) +
    shadow(200, 248, 150, 12) +
    place(
      box(-126, -84, 126, 168, '#FDFCF8', 5) +
        box(0, -84, 126, 168, '#F5F2EA', 5) +
        times(8, (index) =>
          line(
            `M-110 ${-60 + index * 17} H-16 M16 ${-60 + index * 17} H${index < 5 ? 108 : 60}`,
            '#C3D0D8',
            2,
          ),
        ) +
        line('M0 -84 V84', '#DDD8CC', 4),
      192,
      152,
      -4,
    ) +
    place(
      box(-6, -80, 12, 130, ink.main, 3) +
        shape('M-6 50 H6 L0 68Z', '#EAD7B6') +
        box(-6, -90, 12, 14, '#D995A4', 4),
      322,
      160,
      24,
    ),
  // The thumb hole is not cut out: it is a dot in the table's colour, painted over the wood, so it
  // has to come after the palette. One blob uses the main colour to tie the paint to the ink.
  palette: (ink) =>
    photoBackground(ink) +
    shadow(196, 250, 140, 12) +
    shape(
      'M80 164 Q78 78 196 76 Q322 78 320 158 Q316 196 268 190 Q232 188 238 216 Q238 246 190 244 Q84 238 80 164Z',
      mix(ink.wood, '#FFFFFF', 0.35),
    ) +
    [
      [122, 146, '#C4524A'],
      [152, 110, '#E3BA57'],
      [202, 98, '#5F8F6B'],
      [252, 112, '#5B8DB8'],
      [284, 148, '#8B7BB0'],
      [124, 194, ink.main],
    ]
      .map(([x, y, colour]) => dot(Number(x), Number(y), 17, String(colour)))
      .join('') +
    dot(190, 214, 13, ink.table) +
    line('M338 84 L262 196', ink.accent, 8) +
    shape('M266 186 L252 214 L274 198Z', '#5D4230'),
  // Bars grow upwards because their y is 162 minus their height: the heights are 12, 21, 30 and
  // 39, and the tallest starts at 123, inside the screen. The five books step up by their own
  // thickness of 8 from y 180, so the lowest rests on the desk at 188.
  desk: (ink) =>
    room(ink) +
    shadow(200, 270, 160, 9) +
    box(50, 188, 300, 14, mix(ink.wood, '#FFFFFF', 0.2), 4) +
    line('M70 202 V268 M330 202 V268', ink.wood, 9) +
    box(252, 202, 70, 54, ink.wood, 3) +
    box(276, 224, 22, 4, '#E3BA57', 2) +
    box(146, 108, 112, 68, '#34373D', 5) +
    box(152, 114, 100, 56, '#EAF0F2', 2) +
    times(4, (index) =>
      box(
        164 + index * 21,
        162 - (12 + index * 9),
        13,
        12 + index * 9,
        index === 3 ? ink.accent : ink.main,
        2,
      ),
    ) +
    box(194, 176, 14, 12, '#565D65') +
    times(5, (index) => box(70, 180 - index * 8, 58, 8, index % 2 ? '#FBF8F2' : ink.tint, 1)) +
    shape('M284 188 L280 160 H312 L308 188Z', ink.main) +
    line('M290 160 L284 136 M298 160 V132 M304 160 L312 138', '#34373D', 3),
  // The handle's ends at y 104 disappear behind the case, which starts at 100 and is painted
  // later. The flap's curve reaches down to 178 in the middle, so the clasp, from 160 to 188, sits
  // across its edge.
  briefcase: (ink) =>
    photoBackground(ink) +
    shadow(200, 252, 130, 12) +
    line('M160 104 V80 Q160 68 172 68 H228 Q240 68 240 80 V104', ink.deep, 10) +
    box(76, 100, 248, 148, ink.main, 14) +
    shape('M76 148 Q200 208 324 148 V112 Q324 100 312 100 H88 Q76 100 76 112Z', ink.shade) +
    box(182, 160, 36, 28, '#CFA25A', 5),
  // Three overlapping circles make the puffed top, and the straight part then covers their lower
  // halves. The band starts at 202, above the end of that part at 206, and hides its edge.
  chefhat: (ink) =>
    room(ink) +
    shadow(200, 262, 100, 9) +
    dot(146, 122, 42, '#FDFCF8') +
    dot(200, 98, 50, '#FFFFFF') +
    dot(254, 122, 42, '#FDFCF8') +
    shape('M140 130 H260 L254 206 H146Z', '#FDFCF8') +
    line('M172 158 V198 M200 152 V198 M228 158 V198', '#DDD8CC', 4) +
    box(142, 202, 116, 22, '#E9E3D6', 5) +
    oval(200, 250, 96, 13, ink.accent),
  // Both tubes meet at 172, 158, so that point has to change in both paths. The chest piece and
  // the ear tips are painted last to cover the open ends.
  stethoscope: (ink) =>
    photoBackground(ink) +
    shadow(200, 254, 120, 10) +
    line('M136 50 Q110 150 172 158 Q234 150 208 50', ink.main, 9) +
    line('M172 158 V196 Q176 244 230 240 Q280 234 276 176', ink.main, 9) +
    dot(276, 156, 27, '#C9CED2') +
    dot(276, 156, 17, '#F1F0EC') +
    dot(136, 48, 8, '#34373D') +
    dot(208, 48, 8, '#34373D'),
  // The arcs of radius 16 have a sweep flag of 0, which bends them inwards and makes the notches.
  // Index 0 is the plain ticket behind; index 1 gets the star and the tear line. The dashes are
  // added by replacing the first tag ending in the line's text, so this relies on line returning a
  // self-closed tag; otherwise the line would stay solid.
  ticket: (ink) =>
    photoBackground(ink) +
    [-9, 5]
      .map((angle, index) =>
        place(
          shape(
            'M-128 -56 H128 V-16 A16 16 0 0 0 128 16 V56 H-128 V16 A16 16 0 0 0 -128 -16Z',
            index ? ink.main : ink.shade,
          ) +
            (index
              ? line('M64 -48 V48', ink.tint, 3).replace('/>', ' stroke-dasharray="3 9"/>') +
                shape(
                  'M-40 -30 l9 19 21 3 -15 14 4 21 -19 -10 -19 10 4 -21 -15 -14 21 -3Z',
                  '#F6DFA8',
                )
              : ''),
          200,
          134 + index * 30,
          angle,
        ),
      )
      .join(''),
  // The columns share a base at y 70 and are 26, 46, 66 and 86 high. The slice starts at the
  // circle's top, 78, -24, and its arc ends at 112, 37, also about 40 from the centre; a new
  // radius means changing the dot, the arc and both points.
  slides: (ink) =>
    page(
      ink,
      box(-150, -100, 300, 44, ink.main, 8) +
        box(40, -86, 92, 13, '#FFFFFF', 5) +
        times(4, (index) =>
          box(
            -128 + index * 30,
            70 - (26 + index * 20),
            21,
            26 + index * 20,
            index === 3 ? ink.accent : ink.tint,
            3,
          ),
        ) +
        dot(78, 16, 40, ink.tint) +
        shape('M78 16 V-24 A40 40 0 0 1 112 37Z', ink.accent),
    ),
  // The pen's tip is at 0, 0 of its own group, so turning it by 28 degrees leaves the tip in place
  // at 100, -8, right by the end of the stroke at 98, -6.
  letters: (ink) =>
    page(
      ink,
      shape('M-112 30 Q-60 88 0 34 Q52 -14 98 -6 Q56 10 14 58 Q-52 112 -112 30Z', ink.shade) +
        shape('M-34 -66 l17 17 -17 17 -17 -17Z M8 -66 l17 17 -17 17 -17 -17Z', ink.main) +
        place(
          shape('M0 0 L-13 -30 L-9 -74 H9 L13 -30Z', ink.accent) + line('M0 -6 V-36', '#FFFFFF', 2),
          100,
          -8,
          28,
        ),
    ),
  // Two separate patterns run over the 18 cells: a tint where row plus column divides by 5, and a
  // tick on every fourth cell, counted row by row. Row 1, column 2 is number 8, so it gets a tick
  // starting at -34, 16, inside a cell that begins at -44, -6.
  planner: (ink) =>
    page(
      ink,
      box(-150, -100, 300, 34, ink.main, 8) +
        times(3, (row) =>
          times(
            6,
            (column) =>
              box(
                -136 + column * 46,
                -54 + row * 48,
                40,
                42,
                (row + column) % 5 ? '#F4F1EA' : ink.tint,
                5,
              ) +
              ((row * 6 + column) % 4
                ? ''
                : line(`M${-126 + column * 46} ${-32 + row * 48} l7 7 l13 -15`, ink.accent, 4)),
          ),
        ),
    ),
  // The text bars shrink by 16 each, from 104 to 56, and only the first, a heading, is dark. They
  // step down by 18, and the button at y 14 continues that step. The three cards are 84 wide at
  // steps of 92, so the last ends at 132, inside the sheet.
  website: (ink) =>
    page(
      ink,
      box(-150, -100, 300, 26, '#E3E6E4', 8) +
        times(3, (index) =>
          dot(-134 + index * 15, -87, 4.5, ['#C4524A', '#E3BA57', '#5F8F6B'][index]!),
        ) +
        box(-136, -62, 150, 92, ink.main, 6) +
        dot(-92, -16, 22, ink.tint) +
        line('M-92 -28 V-4 M-104 -16 H-80', '#FFFFFF', 6) +
        times(4, (index) =>
          box(30, -58 + index * 18, 104 - index * 16, 9, index ? '#DDE1E0' : ink.shade, 4),
        ) +
        box(30, 14, 60, 17, ink.accent, 8) +
        times(3, (index) => box(-136 + index * 92, 44, 84, 42, '#F1F0EC', 6)),
    ),
};
