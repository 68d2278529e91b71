/*
 * Draws vehicles and some of their parts from the side as SVG strings. The road vehicles with a
 * closed cab go through car, which paints the street, shadow, body, windows, sill, wheel arches
 * and wheels, and then the details, so that details lie on top of everything else. The other
 * drawings choose their own background and order their parts themselves. Shared helpers for wheels
 * and lamps keep the proportions alike, and the ink's main, tint, shade and deep colours tie the
 * parts of one vehicle together.
 */
import type { Drawings } from './draw';
import { mix, type Ink } from './ink';
import { countryside, gradient, photoBackground, shore, street } from './scenes';
import { box, dot, faint, line, oval, place, ring, shadow, shape, times } from './shapes';

const GLASS = '#B9CDD6';
/**
 * Used for the tyres of the wheel helper and for the rings of the motorcycle and bicycle.
 */
const TYRE = '#2E3238';

/**
 * Each spoke is drawn above the origin, and place turns it about the axle in steps of 72 degrees.
 * At size 25 a spoke reaches from 1.5 to 14 units from the centre: its outer end stays within the
 * rim of radius 16, and the hub of radius 4.25, painted last, covers the inner end.
 */
const wheel = (x: number, y = 232, size = 25) =>
  dot(x, y, size, TYRE) +
  dot(x, y, size * 0.64, '#D5D9DC') +
  times(5, (index) => place(box(-2, -size * 0.56, 4, size * 0.5, '#9AA1A8', 2), x, y, index * 72)) +
  dot(x, y, size * 0.17, '#7C848C');

/** A vehicle seen from the side: the body, its windows and two wheels. */
const car = (ink: Ink, body: string, windows: string[], wheels: [number, number], details = '') =>
  street(ink) +
  shadow(200, 254, 175, 14) +
  gradient('paint', ink.tint, ink.main) +
  shape(body, 'url(#paint)') +
  windows.map((window) => shape(window, GLASS)).join('') +
  faint(windows.map((window) => line(window, '#FFFFFF', 1.5)).join(''), 0.6) +
  box(60, 202, 282, 9, ink.deep, 4) +
  wheels.map((x) => dot(x, 228, 30, ink.deep) + wheel(x)).join('') +
  details;

/**
 * Both x values are left edges, and front is the larger one because the vehicles face right. For
 * the sedan, 334 and 49 give lamps at 334 to 350 and 49 to 59, just inside the body.
 */
const lights = (front: number, rear: number, y: number) =>
  box(front, y, 16, 9, '#FFF6DA', 4) + box(rear, y, 10, 11, '#C8524A', 3);

/**
 * The bodies given to car end flat at y 211, the lower edge of the sill that car paints from 202.
 * An outline that ends elsewhere would no longer meet the sill and the wheel arches.
 */
export const VEHICLES: Drawings = {
  // The window outlines leave x 201 to 209 free as a pillar, and the door seam at 205 runs down
  // its middle.
  sedan: (ink) =>
    car(
      ink,
      'M48 204 Q46 178 76 171 L118 163 Q148 126 180 123 L230 123 Q262 126 290 162 L332 170 Q354 175 352 204 Q352 211 342 211 L58 211 Q48 211 48 204Z',
      [
        'M132 162 Q156 134 182 132 L201 132 L201 162Z',
        'M209 132 L229 132 Q252 135 274 162 L209 162Z',
      ],
      [116, 286],
      lights(334, 49, 178) +
        line('M205 134 V202', ink.shade, 1.5) +
        line('M60 184 Q200 176 344 184', ink.tint, 2) +
        box(186, 172, 12, 3, ink.deep, 1) +
        box(258, 172, 12, 3, ink.deep, 1),
    ),
  hatchback: (ink) =>
    car(
      ink,
      'M66 204 L68 168 Q76 126 108 120 L212 120 Q242 122 272 160 L318 170 Q340 175 338 204 Q338 211 328 211 L76 211 Q66 211 66 204Z',
      [
        'M90 160 Q96 132 114 130 L160 130 L160 160Z',
        'M168 130 L210 130 Q232 134 254 160 L168 160Z',
      ],
      [120, 280],
      lights(320, 67, 176) +
        line('M164 132 V202', ink.shade, 1.5) +
        box(176, 171, 12, 3, ink.deep, 1),
    ),
  // Three windows leave two pillars, at 160 to 168 and 214 to 222, with the seams at 164 and 218
  // in their centres. The rail lies at y 90 to 94, just above the roof at 96.
  suv: (ink) =>
    car(
      ink,
      'M48 204 L50 156 Q54 144 70 142 L88 104 Q92 96 104 96 L248 96 Q262 98 288 142 L334 152 Q352 157 352 186 L352 204 Q352 211 342 211 L58 211 Q48 211 48 204Z',
      [
        'M92 142 L108 108 L160 108 L160 142Z',
        'M168 108 L214 108 L214 142 L168 142Z',
        'M222 108 L244 108 Q254 112 270 142 L222 142Z',
      ],
      [114, 288],
      lights(336, 49, 164) +
        box(100, 90, 152, 4, ink.deep, 2) +
        line('M164 110 V202', ink.shade, 1.5) +
        line('M218 110 V202', ink.shade, 1.5) +
        box(176, 154, 13, 3, ink.deep, 1) +
        box(228, 154, 13, 3, ink.deep, 1),
    ),
  // One outline holds both the low bed at y 154 and the cab, whose roof is at 104. The seam at x
  // 186 marks where they join.
  pickup: (ink) =>
    car(
      ink,
      'M44 204 L44 154 L186 154 L190 112 Q192 104 204 104 L256 104 Q268 106 288 146 L336 156 Q354 160 354 204 Q354 211 344 211 L54 211 Q44 211 44 204Z',
      ['M200 146 L202 116 L252 116 Q260 120 272 146Z'],
      [108, 292],
      lights(336, 45, 168) +
        line('M186 156 V204', ink.shade, 2) +
        line('M52 164 H178', ink.tint, 2),
    ),
  // The body is the cab alone, from x 258. The cargo box comes in through details, ends at 250 and
  // so leaves a gap of 8. As it reaches down to y 202, it also covers the top of the rear wheel
  // arch, which starts at 198.
  truck: (ink) =>
    car(
      ink,
      'M258 204 L258 116 Q260 108 270 108 L312 108 Q322 110 334 150 L350 158 Q356 162 356 204 Q356 211 346 211 L262 211Z',
      ['M276 150 L276 120 L308 120 Q314 124 322 150Z'],
      [104, 302],
      box(36, 74, 214, 128, '#F2EFE8', 5) +
        box(36, 150, 214, 12, ink.main) +
        times(4, (index) => line(`M${80 + index * 42} 78 V198`, '#DDD8CC', 1.5)) +
        wheel(104) +
        box(342, 176, 12, 9, '#FFF6DA', 3),
    ),
  // Does not use car, since there is no closed body. The wheels and the fork come first, then the
  // engine, the tank and the seat, so each part hides the ends of those behind it. The four
  // cooling fins stay between y 172 and 199, inside the engine block.
  motorcycle: (ink) =>
    street(ink) +
    shadow(200, 254, 130, 11) +
    ring(118, 216, 33, TYRE, 11) +
    ring(286, 216, 33, TYRE, 11) +
    dot(118, 216, 8, '#A9B0B6') +
    dot(286, 216, 8, '#A9B0B6') +
    line('M286 216 L262 140 L244 128', '#8C949B', 6) +
    line('M118 216 L196 204 L250 160', '#6B737B', 7) +
    shape('M176 162 L236 162 L226 210 L184 210Z', '#70787F') +
    times(4, (index) => line(`M182 ${172 + index * 9} H230`, '#A9B0B6', 2)) +
    shape('M178 158 Q184 130 216 130 L252 138 L248 160 L186 164Z', ink.main) +
    line('M190 142 Q214 134 240 142', ink.tint, 3) +
    shape('M92 150 Q130 140 180 152 L178 166 L118 166 Q98 164 92 150Z', '#3B3F46') +
    dot(266, 150, 11, '#FFF3D0') +
    line('M240 122 L262 118', '#3B3F46', 6) +
    line('M186 214 L108 226', '#C9CED2', 7),
  // The wheels precede the body so that the foot of the front shield covers the top of the front
  // wheel.
  scooter: (ink) =>
    street(ink) +
    shadow(200, 254, 120, 10) +
    wheel(132, 228, 24) +
    wheel(284, 228, 24) +
    shape(
      'M102 206 Q98 160 150 156 L196 160 Q206 196 232 200 L250 200 Q256 150 262 134 L278 138 Q280 190 300 214 L262 218 L158 218 Q150 192 118 196 L104 214Z',
      ink.main,
    ) +
    line('M116 176 Q146 162 186 168', ink.tint, 3) +
    shape('M112 156 Q150 142 196 152 L192 163 L118 165Z', '#3B3F46') +
    line('M268 136 L260 104 L240 100', '#565D65', 6) +
    dot(278, 146, 9, '#FFF3D0'),
  // The property name does not hide the helper wheel, so other entries still call the function.
  // Spokes run from 14 to 62 units from the centre; the rim ring, covering 61 to 67, and the hub
  // of radius 16 hide their ends and must follow them. The extra 36 degrees set the bolts halfway
  // between the spokes.
  wheel: (ink) =>
    photoBackground(ink) +
    shadow(200, 262, 110, 12) +
    dot(200, 160, 98, TYRE) +
    ring(200, 160, 88, '#454A52', 3) +
    dot(200, 160, 68, ink.shade) +
    dot(200, 160, 62, '#545B64') +
    times(5, (index) =>
      place(shape('M-9 -14 L-13 -62 L13 -62 L9 -14Z', ink.tint), 200, 160, index * 72),
    ) +
    ring(200, 160, 64, ink.tint, 6) +
    dot(200, 160, 16, ink.main) +
    times(5, (index) => place(dot(0, -9, 2.5, ink.deep), 200, 160, index * 72 + 36)),
  // The lens is a smaller version of the housing's outline on top of it, so the housing stays
  // visible as a frame. Both lamps work the same way, a grey disc below a smaller bright one.
  headlight: (ink) =>
    photoBackground(ink) +
    shadow(200, 236, 130, 12) +
    shape('M70 190 Q80 110 200 96 Q300 88 336 120 Q330 176 270 206 Q170 232 70 190Z', ink.shade) +
    shape('M84 186 Q96 120 202 107 Q292 100 322 124 Q314 168 262 194 Q170 216 84 186Z', '#DCE6EA') +
    dot(170, 160, 32, '#AEBAC1') +
    dot(170, 160, 22, '#F5F7F4') +
    dot(248, 146, 26, '#AEBAC1') +
    dot(248, 146, 17, '#FFF3D0') +
    faint(line('M104 150 Q150 116 220 114', '#FFFFFF', 6), 0.8),
  // The faint oval is centred on the keel at y 212 and painted before the hull, so its lower half
  // is what shows below the boat. The accent stripe starts on the hull's own top edge, from x 64
  // to 336.
  boat: (ink) =>
    shore(ink) +
    faint(oval(200, 212, 150, 9, '#3F8494'), 0.5) +
    shape('M64 160 H336 Q330 208 286 212 H116 Q78 204 64 160Z', ink.main) +
    shape('M64 160 H336 L333 174 H69Z', ink.accent) +
    shape('M150 160 L160 116 H244 L262 160Z', '#FBFAF6') +
    shape('M170 150 L176 126 H204 V150Z', GLASS) +
    shape('M212 126 H236 L246 150 H212Z', GLASS) +
    line('M200 116 V66', '#8C7460', 4) +
    shape('M203 68 L240 82 L203 94Z', ink.accent),
  // The view through the windscreen is painted first, and the curved panel then covers everything
  // below its edge. The spokes of the steering wheel end inside the ring, which covers 55 to 69
  // units around 118 226.
  dashboard: (ink) =>
    box(0, 0, 400, 300, '#D9E2E5') +
    shape('M0 0 H400 V120 Q200 88 0 120Z', '#C6DBE4') +
    shape('M0 92 Q90 70 190 84 T400 88 V130 H0Z', '#B9C6B4') +
    shape('M0 128 Q200 92 400 128 V300 H0Z', ink.deep) +
    shape('M0 158 Q200 122 400 158 V176 Q200 140 0 176Z', ink.tint) +
    ring(118, 226, 62, '#2B2F35', 14) +
    line('M62 224 H174 M118 226 V286', '#2B2F35', 12) +
    dot(118, 226, 19, '#3D434B') +
    box(226, 168, 112, 66, '#1F2329', 7) +
    box(232, 174, 100, 54, '#39566B', 4) +
    line('M244 214 L266 192 L284 204 L318 184', '#9ED0C6', 3) +
    times(3, (index) => ring(250 + index * 32, 258, 10, '#C3C9CF', 3)),
  // Both wheels touch the ground at y 256, as 204 + 52 and 226 + 30 show. A new size therefore
  // needs a new y. They follow the body so that they stand in front of it.
  tractor: (ink) =>
    countryside(ink, '#B59A6C') +
    shadow(200, 258, 150, 12) +
    box(196, 150, 124, 54, ink.main, 8) +
    line('M210 164 H306', ink.tint, 4) +
    shape('M112 90 H204 L212 204 H112Z', ink.shade) +
    shape('M124 102 H196 L200 152 H124Z', GLASS) +
    box(104, 80, 110, 12, ink.deep, 5) +
    box(284, 112, 7, 40, '#4B5158', 3) +
    wheel(136, 204, 52) +
    wheel(290, 226, 30),
  // The crate ends at y 226, and the fork's stroke of width 7 around 234 begins at 230.5, close
  // below it. The mast's two bars stand between body and load.
  forklift: (ink) =>
    photoBackground(ink) +
    shadow(190, 256, 140, 12) +
    shape('M96 226 V150 Q98 138 112 138 H170 L186 190 H226 V226Z', ink.main) +
    line('M118 138 L128 78 H196 L216 190', '#3F454D', 8) +
    box(122, 122, 44, 14, '#3F454D', 4) +
    box(240, 66, 9, 170, '#4B5158', 2) +
    box(256, 66, 9, 170, '#5F666E', 2) +
    line('M262 234 H330', '#4B5158', 7) +
    box(270, 176, 62, 50, '#C79E72', 3) +
    line('M301 176 V226 M270 200 H332', '#A87850', 3) +
    wheel(124, 232, 24) +
    wheel(214, 234, 21),
};

/**
 * Stands outside VEHICLES as an export of its own. Six lines through each hub, turned by 30
 * degrees, make twelve spokes, and their 42 units end just inside the ring, which starts at 43.
 * The disc at 194 210 comes last and covers the point where the frame tubes meet.
 */
export const bicycle = (ink: Ink) =>
  countryside(ink, mix('#A9BE8B', ink.main, 0.08)) +
  shadow(200, 258, 140, 9) +
  ring(120, 208, 46, TYRE, 6) +
  ring(282, 208, 46, TYRE, 6) +
  times(6, (index) => place(line('M0 -42 V42', '#AEB5BA', 1), 120, 208, index * 30)) +
  times(6, (index) => place(line('M0 -42 V42', '#AEB5BA', 1), 282, 208, index * 30)) +
  line(
    'M120 208 L160 138 L250 138 L194 210 L120 208 M160 138 L194 210 M282 208 L246 116',
    ink.main,
    8,
  ) +
  line('M246 116 L226 108 M246 116 L264 112', '#3B3F46', 6) +
  line('M158 138 L152 122', '#565D65', 6) +
  box(132, 114, 40, 9, '#3B3F46', 5) +
  dot(194, 210, 12, '#565D65');
