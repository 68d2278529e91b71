/*
 * Draws the electronic goods and household appliances as SVG markup, with shared helpers for
 * phones, screens, laptops and metal cabinets. Entries in DEVICES lay down a background, then any
 * gradient definitions, then the object from back to front, since later markup covers earlier
 * markup. Gradients are shared through ids in the finished picture rather than through arguments:
 * a part filled with url(#screen) relies on its entry, or the laptop helper, having added
 * wallpaper. The entries run only when a picture is requested, so they can call the gamepad
 * function declared at the end.
 */
import type { Drawings } from './draw';
import { plant } from './furniture';
import { mix, type Ink } from './ink';
import { gradient, photoBackground, room } from './scenes';
import { box, dot, faint, line, oval, place, ring, shadow, shape, times } from './shapes';

const DARK = '#2B2F35';

/**
 * Defines the gradient that url(#screen) refers to, so a drawing that uses phoneFront or screen
 * must include this once. The tuple type on pick keeps each choice a pair, which lets the spread
 * fill exactly two arguments. Because pick is taken off the ink here, it has to work without its
 * object as this.
 */
const wallpaper = ({ pick }: Ink) =>
  gradient(
    'screen',
    ...pick<[string, string]>([
      ['#7FA6C9', '#F0C9A8'],
      ['#8B7BB0', '#F1B9A6'],
      ['#4E8C93', '#CFE5C8'],
      ['#35506F', '#8FB6C9'],
      ['#D98E73', '#F6DFB4'],
    ]),
  );

/**
 * Drawn round its own centre so that it can tilt in place. The body, bezel and screen are nested
 * boxes, 94, 86 and 80 wide, and the four icons run from -32 to 32, which keeps them centred.
 */
const phoneFront = (ink: Ink, x: number, angle: number) =>
  place(
    box(-47, -98, 94, 196, ink.deep, 16) +
      box(-43, -94, 86, 188, DARK, 13) +
      box(-40, -91, 80, 182, 'url(#screen)', 11) +
      faint(
        shape('M-40 40 Q-10 0 16 34 T40 20 V80 Q40 91 29 91 H-29 Q-40 91 -40 80Z', '#FFFFFF'),
        0.25,
      ) +
      box(-13, -84, 26, 7, DARK, 4) +
      times(4, (index) => box(-32 + index * 17, 68, 13, 13, '#FFFFFF', 4)),
    x,
    148,
    angle,
  );

/**
 * With 2 lenses the dots sit diagonally at (-26, -77) and (-6, -58); with 3, another at (-26, -56)
 * makes a triangle and the plate grows from 44 to 46 high to hold it. The shell gradient is
 * defined inside, so use this once per picture to keep its id unique.
 */
const phoneBack = (ink: Ink, x: number, angle: number, lenses: number) =>
  place(
    box(-47, -98, 94, 196, ink.shade, 16) +
      gradient('shell', ink.tint, ink.main) +
      box(-44, -95, 88, 190, 'url(#shell)', 14) +
      box(-38, -89, 44, lenses > 2 ? 46 : 44, ink.shade, 12) +
      dot(-26, -77, 9, DARK) +
      dot(-6, lenses > 1 ? -58 : -77, 9, DARK) +
      (lenses > 2 ? dot(-26, -56, 9, DARK) : '') +
      dot(-26, -77, 4, '#5B7488') +
      dot(0, 6, 8, ink.tint),
    x,
    148,
    angle,
  );

/**
 * The pale wave is built from fractions of the width and height, so it fits any screen size. For
 * (104, 76, 192, 120) it starts at y 166, ends at y 148 on the right edge and closes along the
 * bottom at y 196.
 */
const screen = (x: number, y: number, w: number, h: number, radius = 2) =>
  box(x, y, w, h, 'url(#screen)', radius) +
  faint(
    shape(
      `M${x} ${y + h * 0.75} Q${x + w * 0.3} ${y + h * 0.45} ${x + w * 0.55} ${y + h * 0.7} T${x + w} ${y + h * 0.6} V${y + h} H${x}Z`,
      '#FFFFFF',
    ),
    0.22,
  );

/**
 * The caller's markup is painted over the bezel without clipping, so it must fit inside the bezel,
 * which spans 98 to 302 across and 70 to 202 down. The callers use a 192 by 120 area at (104, 76),
 * leaving an even border of 6.
 */
const laptop = (ink: Ink, inside: string) =>
  photoBackground(ink) +
  shadow(200, 244, 160, 12) +
  wallpaper(ink) +
  box(92, 64, 216, 144, ink.shade, 9) +
  box(98, 70, 204, 132, DARK, 5) +
  inside +
  shape('M92 208 H308 L346 238 H54Z', ink.main) +
  shape('M104 212 H296 L316 226 H84Z', ink.deep) +
  shape('M168 229 H232 L236 236 H164Z', ink.tint) +
  box(54, 237, 292, 7, ink.shade, 3);

/**
 * The shadow follows from the box: for the fridge at (130, 24), 140 by 240, it is centred at (200,
 * 268). The steel gradient has a fixed id, so a picture should hold one cabinet.
 */
const cabinet = (ink: Ink, x: number, y: number, w: number, h: number) =>
  shadow(x + w / 2, y + h + 4, w * 0.66, 9) +
  gradient('steel', ink.tint, ink.main) +
  box(x, y, w, h, 'url(#steel)', 8) +
  box(x + w - 14, y, 14, h, ink.shade, 6);

export const DEVICES: Drawings = {
  // The two phones lean apart at the top and their lower corners meet, so the front view is added
  // last to lie over the back view.
  phone: (ink) =>
    photoBackground(ink) +
    wallpaper(ink) +
    shadow(200, 252, 120, 11) +
    phoneBack(ink, 152, -7, ink.pick([2, 3])) +
    phoneFront(ink, 250, 6),
  oldphone: (ink) =>
    photoBackground(ink) +
    shadow(200, 258, 66, 9) +
    box(154, 44, 92, 212, ink.main, 30) +
    box(160, 50, 80, 200, ink.shade, 26) +
    box(170, 76, 60, 50, '#B9C89A', 5) +
    line('M180 112 H198 V100 H214', '#56663F', 4) +
    oval(200, 146, 20, 9, '#C9CED2') +
    times(4, (row) =>
      times(3, (column) => box(168 + column * 23, 166 + row * 18, 18, 12, '#E3E6E4', 6)),
    ),
  // One wallpaper call colours both the picture printed on the box and the phone's own screen, so
  // the two match.
  phonebox: (ink) =>
    photoBackground(ink) +
    wallpaper(ink) +
    shadow(200, 256, 140, 11) +
    box(62, 92, 120, 162, '#F7F5F0', 4) +
    box(176, 92, 12, 162, '#DDD8CC', 3) +
    box(88, 116, 66, 116, ink.accent, 10) +
    box(92, 120, 58, 108, 'url(#screen)', 8) +
    phoneFront(ink, 264, 4) +
    line('M206 250 Q170 276 120 268', '#FBFAF6', 6),
  tablet: (ink) =>
    photoBackground(ink) +
    wallpaper(ink) +
    shadow(200, 252, 140, 11) +
    place(
      box(-132, -92, 264, 184, ink.shade, 14) +
        box(-128, -88, 256, 176, DARK, 11) +
        screen(-118, -78, 236, 156, 4),
      196,
      150,
      -3,
    ) +
    place(box(-4, -92, 8, 168, '#FBFAF6', 4) + shape('M-4 76 H4 L0 92Z', '#C9CED2'), 352, 156, 12),
  smartwatch: (ink) =>
    photoBackground(ink) +
    wallpaper(ink) +
    shadow(200, 262, 70, 9) +
    shape('M164 112 L170 30 H230 L236 112Z', ink.accent) +
    shape('M164 188 L170 266 H230 L236 188Z', ink.accent) +
    box(144, 94, 112, 112, ink.shade, 30) +
    box(149, 99, 102, 102, DARK, 26) +
    ring(200, 150, 34, '#E3BA57', 7) +
    ring(200, 150, 23, '#9DCBB2', 6) +
    line('M200 150 V132 M200 150 L212 156', '#FFFFFF', 4) +
    box(255, 134, 8, 24, ink.deep, 4),
  // The index mirrors the pair: the left bud tilts by -10 with its dark mesh at 11, the right by
  // 10 with its mesh at -11, so the meshes face each other.
  earbuds: (ink) =>
    photoBackground(ink) +
    shadow(200, 254, 110, 11) +
    box(122, 152, 156, 98, ink.main, 34) +
    shape('M122 184 H278 V186 H122Z', ink.shade) +
    dot(200, 204, 4, '#9DCBB2') +
    [160, 240]
      .map((x, index) =>
        place(
          oval(0, 0, 21, 25, '#FBFAF6') +
            box(-8, 8, 16, 58, '#F1EFE9', 8) +
            oval(index ? -11 : 11, -3, 7, 11, '#B9BEC2'),
          x,
          92,
          index ? 10 : -10,
        ),
      )
      .join(''),
  powerbank: (ink) =>
    photoBackground(ink) +
    shadow(200, 250, 110, 11) +
    place(
      box(-100, -56, 200, 112, ink.main, 16) +
        box(-92, -48, 184, 96, ink.shade, 12) +
        times(4, (index) => dot(-66 + index * 16, 0, 4, index < 3 ? '#9DCBB2' : '#8B939C')) +
        box(60, -22, 22, 14, '#1F2329', 3) +
        box(62, 8, 18, 9, '#1F2329', 4),
      200,
      166,
      -6,
    ) +
    line('M288 158 Q350 140 340 80 T300 40', '#FBFAF6', 7),
  // The second side panel comes after the dark core and covers its right edge, so the core appears
  // to sit between the panels.
  console: (ink) =>
    photoBackground(ink) +
    shadow(180, 256, 130, 11) +
    shape('M106 40 Q128 60 124 150 T112 250 H86 Q92 120 80 50Z', mix(ink.main, '#FFFFFF', 0.2)) +
    box(112, 58, 50, 192, DARK, 9) +
    shape('M166 50 Q152 80 156 160 T164 250 H190 Q186 120 196 44Z', mix(ink.main, '#FFFFFF', 0.2)) +
    line('M118 70 V230', '#5B8DB8', 2) +
    gamepad(ink, 276, 214, 0.72),
  gamepad: (ink) => photoBackground(ink) + shadow(200, 246, 130, 11) + gamepad(ink, 200, 160, 1.15),
  // The inner call reaches the laptop helper above, not this entry, because an object key does not
  // create a variable.
  laptop: (ink) => laptop(ink, screen(104, 76, 192, 120)),
  // Each row is a coloured bar followed by a grey one. The grey bar is added second, so it covers
  // the end of a long coloured bar: in row 2 that one starts at 142 and can reach about 212, past
  // the grey start at 196. Grey bars stop by about 276, inside the screen edge at 296.
  codelaptop: (ink) =>
    laptop(
      ink,
      box(104, 76, 192, 120, '#243240') +
        times(
          7,
          (row) =>
            box(
              116 + (row % 3) * 13,
              87 + row * 14,
              30 + ink.random() * 40,
              5,
              ink.pick(['#9DCBB2', '#E3BA57', '#D995A4']),
              2,
            ) + box(196 + (row % 2) * 10, 87 + row * 14, 20 + ink.random() * 50, 5, '#8FA6B8', 2),
        ),
    ) +
    shape('M330 238 L326 206 H358 L354 238Z', ink.accent) +
    line('M358 214 q14 4 0 16', ink.accent, 4),
  // The blocks alternate between 118 and 127 across and are 42 wide, so they end at 169 at most,
  // inside the dark panel that ends at 178.
  blockcoding: (ink) =>
    laptop(
      ink,
      box(104, 76, 192, 120, '#EAF0F2') +
        box(112, 84, 66, 104, '#35506F', 4) +
        times(5, (index) =>
          box(
            118 + (index % 2) * 9,
            92 + index * 19,
            42,
            13,
            ink.pick(['#E3BA57', '#9DCBB2', '#D995A4', '#8FB6C9']),
            5,
          ),
        ) +
        dot(240, 124, 22, '#E3BA57') +
        dot(232, 119, 3, DARK) +
        dot(248, 119, 3, DARK) +
        line('M230 130 Q240 139 250 130', DARK, 3) +
        line('M192 176 H286', '#9DCBB2', 7),
    ),
  desktop: (ink) =>
    photoBackground(ink) +
    wallpaper(ink) +
    shadow(200, 252, 160, 11) +
    box(60, 66, 190, 122, DARK, 6) +
    screen(66, 72, 178, 110) +
    shape('M144 188 H166 L172 224 H138Z', '#565D65') +
    box(112, 224, 86, 7, '#565D65', 3) +
    box(272, 70, 78, 178, '#34373D', 5) +
    box(280, 78, 62, 162, '#1F2329', 3) +
    ring(311, 116, 20, '#8B7BB0', 4) +
    ring(311, 168, 20, '#5B8DB8', 4) +
    box(78, 238, 158, 12, '#E9E6DD', 4),
  tv: (ink) =>
    room(ink) +
    wallpaper(ink) +
    shadow(200, 268, 160, 9) +
    box(66, 214, 268, 46, ink.wood, 4) +
    box(74, 222, 82, 30, mix(ink.wood, '#FFFFFF', 0.16), 2) +
    box(244, 222, 82, 30, mix(ink.wood, '#FFFFFF', 0.16), 2) +
    box(66, 52, 268, 152, DARK, 5) +
    screen(72, 58, 256, 140) +
    line('M150 204 L140 214 M250 204 L260 214', DARK, 6),
  // The lens is a stack of circles that must go from largest to smallest, or the bigger ones would
  // hide the rest.
  camera: (ink) =>
    photoBackground(ink) +
    shadow(200, 244, 132, 12) +
    box(78, 104, 244, 136, ink.main, 16) +
    shape('M158 106 L170 78 H230 L242 106Z', ink.shade) +
    box(94, 92, 40, 14, ink.shade, 5) +
    box(78, 132, 244, 72, ink.deep) +
    dot(206, 170, 62, '#1F2329') +
    dot(206, 170, 52, '#454A52') +
    dot(206, 170, 40, '#1F2329') +
    dot(206, 170, 28, '#35506F') +
    dot(194, 158, 9, '#A9C4D1') +
    dot(296, 120, 7, '#C4524A'),
  fridge: (ink) =>
    room(ink) +
    cabinet(ink, 130, 24, 140, 240) +
    line('M130 104 H270', ink.deep, 3) +
    box(144, 58, 6, 34, ink.deep, 3) +
    box(144, 118, 6, 66, ink.deep, 3) +
    box(206, 48, 36, 18, DARK, 4) +
    faint(shape('M166 24 H196 L168 264 H140Z', '#FFFFFF'), 0.2) +
    plant(330, 262, 0.9),
  // The water's arc uses the same 45 as the glass, and its ends lie about 42 from the glass's
  // centre, so the water stays inside the door.
  washer: (ink) =>
    room(ink) +
    cabinet(ink, 122, 86, 156, 176) +
    box(132, 96, 70, 20, ink.shade, 4) +
    dot(226, 106, 11, ink.deep) +
    box(244, 100, 20, 12, '#5B8DB8', 3) +
    dot(198, 186, 56, '#8B939C') +
    dot(198, 186, 45, '#35506F') +
    shape('M156 192 Q178 176 200 194 T240 190 A45 45 0 0 1 156 192Z', '#A9C4D1') +
    dot(184, 168, 9, '#DCEBF0') +
    box(300, 218, 66, 44, ink.accent, 6),
  aircon: (ink) =>
    room(ink) +
    box(76, 66, 248, 78, '#FDFCF8', 12) +
    box(76, 122, 248, 22, '#E6E3DA', 8) +
    line('M92 132 H308', '#C3C0B7', 3) +
    box(278, 82, 26, 10, '#9DCBB2', 4) +
    times(5, (index) => line(`M${116 + index * 42} 156 q-8 18 0 34 t0 30`, '#8FB6C9', 4)),
  cooker: (ink) =>
    room(ink) +
    cabinet(ink, 108, 98, 184, 166) +
    box(108, 92, 184, 10, DARK, 3) +
    times(3, (index) => oval(146 + index * 54, 90, 21, 4, '#565D65')) +
    times(5, (index) => dot(132 + index * 34, 120, 8, ink.deep)) +
    box(122, 142, 156, 88, DARK, 7) +
    box(134, 154, 132, 64, '#5D4A42', 4) +
    line('M134 186 H266', '#A98C6A', 3) +
    line('M126 138 H274', '#C9CED2', 5) +
    shape('M124 88 V64 H170 V88Z', ink.accent) +
    line('M116 72 H178', ink.accent, 5),
  // The liquid follows the sloping jug walls: they move in by 14 over a height of 126, so at y 106
  // they are about 5 in, which gives 155 and 245. Changing the jug's outline means working these
  // out again.
  blender: (ink) =>
    photoBackground(ink) +
    shadow(200, 258, 70, 9) +
    shape('M150 60 H250 L236 186 H164Z', '#DCE8EC') +
    shape('M155 106 H245 L236 186 H164Z', ink.accent) +
    line('M250 78 Q288 84 276 128 L244 140', '#C3D2D8', 9) +
    box(146, 48, 108, 15, ink.shade, 6) +
    shape('M160 186 H240 L256 254 H144Z', ink.main) +
    dot(200, 222, 15, ink.shade) +
    line('M200 222 V211', '#FFFFFF', 3),
  // The tube leans about 31 degrees from upright, so the body is turned by 30 to line up with it,
  // and the body and floor head then cover the tube's ends.
  vacuum: (ink) =>
    room(ink) +
    shadow(200, 266, 90, 9) +
    line('M256 74 L150 252', '#B9BEC2', 11) +
    place(
      box(-26, -46, 52, 78, ink.main, 16) +
        box(-18, -16, 36, 40, '#DCE8EC', 9) +
        dot(0, -30, 9, ink.deep),
      262,
      80,
      30,
    ) +
    line('M284 60 Q326 66 306 110', ink.deep, 10) +
    shape('M104 248 H190 L196 266 H98Z', ink.deep),
  // The arms start at the middle and the body is painted afterwards to hide where they cross. The
  // coordinate pairs are typed as plain number arrays, so the exclamation marks tell a strict
  // compiler that both values exist.
  drone: (ink) =>
    gradient('sky', '#BFD8E6', '#F2EBDD') +
    box(0, 0, 400, 300, 'url(#sky)') +
    shape('M0 236 Q100 200 210 234 T400 222 V300 H0Z', '#A9BE8B') +
    line('M200 138 L104 104 M200 138 L296 104 M200 146 L124 178 M200 146 L276 178', '#565D65', 9) +
    [
      [104, 100],
      [296, 100],
      [124, 174],
      [276, 174],
    ]
      .map(([x, y]) => faint(oval(x!, y!, 50, 7, '#8B939C'), 0.6) + dot(x!, y!, 7, '#34373D'))
      .join('') +
    box(158, 118, 84, 44, ink.main, 18) +
    dot(200, 166, 13, '#34373D') +
    dot(200, 168, 6, '#5B8DB8'),
  speaker: (ink) =>
    photoBackground(ink) +
    shadow(200, 248, 140, 12) +
    box(66, 112, 268, 132, ink.main, 62) +
    times(11, (index) => line(`M${106 + index * 19} 124 V232`, ink.shade, 4)) +
    oval(84, 178, 17, 50, ink.deep) +
    oval(316, 178, 17, 50, ink.deep) +
    box(166, 160, 68, 34, ink.deep, 8) +
    line('M186 177 H214 M200 163 V191', ink.tint, 4) +
    line('M110 106 Q200 60 290 106', ink.accent, 8),
  // The blank sheet goes in before the casing, which hides its lower end, while the printed-out
  // sheet comes after the slot so that it appears to slide out towards the viewer.
  printer: (ink) =>
    photoBackground(ink) +
    shadow(200, 248, 140, 12) +
    shape('M128 60 H272 V132 H128Z', '#FDFCF8') +
    times(4, (index) => line(`M146 ${78 + index * 12} H${230 + (index % 2) * 22}`, '#C9CED2', 3)) +
    box(74, 122, 252, 88, ink.main, 12) +
    box(74, 164, 252, 46, ink.shade, 10) +
    box(112, 178, 176, 12, DARK, 4) +
    shape('M122 186 H278 L292 244 H108Z', '#FDFCF8') +
    box(284, 138, 24, 12, '#9DCBB2', 4),
  router: (ink) =>
    photoBackground(ink) +
    shadow(200, 244, 120, 12) +
    line('M116 186 L100 74 M284 186 L300 74 M200 182 V60', '#D6D4CC', 9) +
    box(84, 180, 232, 58, '#FDFCF8', 14) +
    box(84, 212, 232, 26, '#E6E3DA', 12) +
    times(6, (index) => dot(124 + index * 20, 198, 4, index < 4 ? '#9DCBB2' : '#C9CED2')),
  headset: (ink) =>
    photoBackground(ink) +
    shadow(200, 252, 90, 10) +
    line('M118 176 Q112 58 200 56 Q288 58 282 176', ink.shade, 15) +
    line('M130 130 Q134 78 200 76', ink.tint, 3) +
    box(94, 150, 46, 80, ink.main, 19) +
    box(260, 150, 46, 80, ink.main, 19) +
    box(128, 158, 15, 64, DARK, 7) +
    box(257, 158, 15, 64, DARK, 7) +
    line('M110 228 Q124 264 178 256', ink.shade, 6) +
    box(172, 247, 36, 16, DARK, 8),
  // Two strokes along nearly the same curve, 62 and then 50 wide, leave a darker rim of about 6 on
  // either side.
  massager: (ink) =>
    photoBackground(ink) +
    shadow(200, 250, 110, 11) +
    line('M118 190 Q84 60 200 58 Q316 60 282 190', ink.shade, 62) +
    line('M118 186 Q88 66 200 62 Q312 66 282 186', ink.main, 50) +
    line('M118 200 V236 M282 200 V236', ink.deep, 14) +
    [
      [128, 118],
      [162, 76],
      [238, 76],
      [272, 118],
    ]
      .map(([x, y]) => dot(x!, y!, 14, ink.tint) + dot(x!, y!, 7, '#D9785F'))
      .join(''),
  bpmonitor: (ink) =>
    photoBackground(ink) +
    shadow(190, 248, 130, 11) +
    box(74, 96, 160, 148, ink.main, 18) +
    box(90, 112, 128, 82, '#CBD8C2', 8) +
    line('M102 156 H130 L140 130 L156 178 L166 152 H206', '#4F6B4A', 5) +
    dot(154, 218, 13, '#5B8DB8') +
    line('M232 180 Q270 190 272 152', '#8B939C', 7) +
    box(254, 84, 84, 76, '#5B7488', 14) +
    box(262, 94, 18, 56, '#7E97A8', 4),
};

/**
 * Shared by the gamepad entry at scale 1.15 and the console at 0.72. The outline stays within 108
 * of the centre, so at 1.15 round x 200 it spans at most about 76 to 324 and remains on the
 * canvas. The four coloured buttons form a diamond, each 11 from (66, -16).
 */
function gamepad({ main, shade, deep }: Ink, x: number, y: number, scale: number): string {
  const body = mix(main, '#FFFFFF', 0.15);
  return place(
    shape(
      'M-84 -36 Q-60 -52 -34 -44 H34 Q60 -52 84 -36 Q108 20 96 56 Q82 74 62 46 L44 22 H-44 L-62 46 Q-82 74 -96 56 Q-108 20 -84 -36Z',
      body,
    ) +
      shape('M-34 -44 H34 L28 4 H-28Z', shade) +
      dot(-32, 8, 14, deep) +
      dot(32, 8, 14, deep) +
      line('M-66 -26 V-6 M-76 -16 H-56', deep, 7) +
      dot(66, -27, 5, '#C4524A') +
      dot(66, -5, 5, '#5B8DB8') +
      dot(55, -16, 5, '#D995A4') +
      dot(77, -16, 5, '#5F8F6B'),
    x,
    y,
    0,
    scale,
  );
}
