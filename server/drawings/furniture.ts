/*
 * Draws furniture and whole room settings as SVG markup, and lends its plant to the device
 * drawings. The helpers for plants, sofas, beds, tables and seats return objects without a
 * background, so an entry in FURNITURE paints the room or wall first and adds them on top. Colours
 * come from the ink or are passed in by the entry, which lets one helper serve different settings.
 * Positions are fixed numbers on the 400 by 300 canvas, so parts that rest on each other must be
 * moved together.
 */
import type { Drawings } from './draw';
import { mix, type Ink } from './ink';
import { photoBackground, room } from './scenes';
import { box, dot, faint, line, oval, place, shadow, shape, times } from './shapes';

/**
 * The point given is the base of the pot, not the middle, so pass the spot on the floor where it
 * stands. The leaves fan out from one root at -32, just inside the rim, and reach 94 above the
 * base before scaling, or about 85 at 0.9.
 */
export const plant = (x: number, y: number, scale: number) =>
  place(
    shape('M-17 -30 H17 L12 0 H-12Z', '#C88F6A') +
      box(-19, -35, 38, 8, '#B87C58', 2) +
      [-52, -28, 0, 26, 50]
        .map((angle) =>
          place(
            shape('M0 0 Q-15 -34 0 -62 Q15 -34 0 0Z', angle > 0 ? '#7E9F76' : '#93B184'),
            0,
            -32,
            angle,
          ),
        )
        .join(''),
    x,
    y,
    0,
    scale,
  );

/**
 * Only the horizontal position can be chosen; the feet always end at y 263. The sofa reaches from
 * left - 6 to left + 266, so a left of 70 centres it on the canvas, at 64 to 336. The arms follow
 * the seat cushions to cover their outer ends.
 */
export const sofa = (ink: Ink, left: number) =>
  shadow(left + 130, 262, 150, 10) +
  box(left + 8, 150, 244, 74, ink.main, 18) +
  box(left + 22, 196, 108, 40, ink.tint, 10) +
  box(left + 132, 196, 108, 40, ink.tint, 10) +
  box(left - 6, 178, 36, 72, ink.shade, 14) +
  box(left + 230, 178, 36, 72, ink.shade, 14) +
  box(left + 4, 232, 252, 20, ink.shade, 6) +
  line(`M${left + 18} 252 v11 M${left + 242} 252 v11`, ink.wood, 6) +
  place(box(-20, -20, 40, 40, ink.accent, 7), left + 56, 182, -12) +
  place(box(-17, -17, 34, 34, '#FBF8F2', 7), left + 208, 184, 9);

/**
 * The cover and its paler fold share the same upper curve, so both paths need the same change;
 * otherwise a strip of the cover would show above the fold.
 */
export const bed = (ink: Ink) =>
  shadow(200, 268, 160, 10) +
  box(72, 116, 256, 112, ink.wood, 12) +
  box(84, 128, 232, 40, mix(ink.wood, '#FFFFFF', 0.16), 8) +
  box(76, 184, 248, 70, '#FBF8F2', 10) +
  box(98, 158, 88, 36, '#FFFFFF', 12) +
  box(214, 158, 88, 36, '#FFFFFF', 12) +
  shape('M76 206 Q200 192 324 206 V246 Q324 256 314 256 H86 Q76 256 76 246Z', ink.main) +
  shape('M76 206 Q200 192 324 206 V220 Q200 206 76 220Z', ink.tint) +
  line('M86 256 v12 M314 256 v12', ink.wood, 8);

/**
 * The top surface lies at y 184. The fruit bowl, the monitor stand and the desk lamp in the
 * entries below end at that height, so moving the table means moving them too.
 */
const table = (ink: Ink, top: string, legs: string) =>
  shadow(200, 266, 150, 10) +
  box(70, 184, 260, 13, top, 5) +
  line('M90 197 L84 264 M310 197 L316 264', legs, 8) +
  box(92, 197, 216, 7, ink.shade);

const seat = (x: number, cloth: string, wood: string) =>
  line(`M${x} 222 V150 M${x + 40} 222 V150`, wood, 5) +
  box(x - 1, 148, 42, 34, cloth, 6) +
  box(x - 4, 212, 48, 12, cloth, 5) +
  line(`M${x} 224 V268 M${x + 40} 224 V268`, wood, 5);

export const FURNITURE: Drawings = {
  sofa: (ink) => room(ink) + plant(346, 236, 0.9) + sofa(ink, 66),
  armchair: (ink) =>
    room(ink) +
    shadow(200, 264, 90, 9) +
    box(138, 116, 124, 116, ink.main, 30) +
    box(152, 186, 96, 42, ink.tint, 12) +
    box(122, 168, 36, 78, ink.shade, 15) +
    box(242, 168, 36, 78, ink.shade, 15) +
    box(134, 226, 132, 22, ink.shade, 6) +
    line('M146 248 L140 266 M254 248 L260 266', ink.wood, 7) +
    plant(70, 262, 1),
  coffeetable: (ink) =>
    room(ink) +
    shadow(200, 266, 120, 10) +
    oval(200, 196, 118, 20, mix(ink.wood, '#20242C', 0.12)) +
    oval(200, 190, 118, 20, mix(ink.wood, '#FFFFFF', 0.18)) +
    line('M112 200 L94 264 M288 200 L306 264 M200 210 V266', ink.wood, 8) +
    box(150, 170, 58, 9, ink.main, 2) +
    box(156, 161, 50, 9, ink.accent, 2) +
    shape('M236 186 L230 158 H258 L252 186Z', '#FBF8F2') +
    times(3, (index) =>
      line(`M244 158 q${-14 + index * 14} -18 ${-18 + index * 18} -34`, '#7E9F76', 4),
    ),
  bed: (ink) => room(ink) + bed(ink),
  // Each mattress overlaps its board by 2, being 19 high and starting 17 above it, so no gap shows
  // between them.
  bunkbed: (ink) =>
    room(ink) +
    shadow(200, 272, 140, 9) +
    line('M84 68 V270 M316 68 V270', ink.wood, 11) +
    [118, 216]
      .map(
        (y) =>
          box(84, y, 232, 17, ink.wood, 3) +
          box(94, y - 17, 212, 19, ink.main, 6) +
          box(100, y - 27, 46, 18, '#FBF8F2', 7),
      )
      .join('') +
    line('M90 84 H230', ink.wood, 7) +
    line('M256 84 V268 M288 84 V268', mix(ink.wood, '#FFFFFF', 0.2), 6) +
    times(6, (index) => line(`M256 ${104 + index * 28} H288`, mix(ink.wood, '#FFFFFF', 0.2), 5)),
  // Doors are 61 wide at steps of 65, which leaves gaps of 4. The middle one is index 1 and has a
  // pale glassy colour, with the faint streak painted over it.
  wardrobe: (ink) =>
    room(ink) +
    shadow(200, 262, 118, 9) +
    box(98, 46, 204, 212, ink.wood, 5) +
    times(3, (index) => box(105 + index * 65, 54, 61, 170, index === 1 ? '#D9E5E8' : ink.main, 2)) +
    faint(shape('M174 54 L206 54 L178 224 L170 224 V90Z', '#FFFFFF'), 0.5) +
    line('M158 128 V158 M242 128 V158', ink.deep, 4) +
    box(105, 230, 94, 20, ink.tint, 2) +
    box(202, 230, 94, 20, ink.tint, 2),
  // The seats come before the table so that its top passes in front of their backs. Their
  // positions mirror round x 200: 64 pairs with 296, and 128 with 232, allowing for a width of 40.
  diningtable: (ink) =>
    room(ink) +
    [64, 128, 232, 296].map((x) => seat(x, ink.main, ink.wood)).join('') +
    table(ink, mix(ink.wood, '#FFFFFF', 0.25), ink.wood) +
    shape('M180 184 L174 156 H226 L220 184Z', '#FBF8F2') +
    dot(188, 150, 10, ink.accent) +
    dot(204, 144, 11, '#E3BA57') +
    dot(216, 152, 9, '#7E9F76'),
  // The cupboard rows stop short of the appliances: the upper four end at 262 before the hood at
  // 272, and the lower four at 266 before the oven at 280. Handles start 22 in from each door's
  // edge, which centres them.
  kitchen: (ink) =>
    box(0, 0, 400, 300, mix(ink.back, '#FFFFFF', 0.3)) +
    times(9, (row) => line(`M0 ${118 + row * 9} H400`, '#FFFFFF', 1)) +
    times(
      4,
      (index) =>
        box(18 + index * 62, 22, 58, 78, ink.main, 3) +
        box(40 + index * 62, 90, 14, 3, ink.deep, 1),
    ) +
    shape('M272 22 H382 L366 62 H288Z', '#B9C0C6') +
    box(316, 0, 24, 22, '#A9B0B6') +
    box(0, 188, 400, 14, '#EFEAE0') +
    box(0, 202, 400, 88, ink.main) +
    times(
      4,
      (index) =>
        box(8 + index * 66, 210, 60, 74, ink.tint, 3) +
        box(30 + index * 66, 218, 16, 3, ink.deep, 1),
    ) +
    box(280, 206, 100, 80, '#565D65', 4) +
    box(292, 224, 76, 50, '#2B2F35', 4) +
    box(284, 180, 92, 8, '#34373D', 3) +
    line('M112 188 V158 Q112 146 126 146 Q138 146 138 160', '#A9B0B6', 6) +
    shape('M198 188 L204 166 H232 L238 188Z', ink.accent) +
    box(0, 288, 400, 12, mix(ink.wood, '#FFFFFF', 0.3)),
  // The borders and diamonds are nested from largest to smallest, and the diamonds share the rug's
  // centre at (200, 148). The 25 fringe threads run from 56 to 344, evenly inside its edges at 50
  // and 350.
  rug: (ink) =>
    box(0, 0, 400, 300, mix(ink.wood, '#FFFFFF', 0.42)) +
    faint(
      times(9, (index) => line(`M0 ${14 + index * 34} H400`, ink.wood, 1.5)),
      0.5,
    ) +
    shadow(200, 160, 176, 120) +
    box(50, 40, 300, 216, ink.main, 3) +
    box(62, 52, 276, 192, ink.deep, 2) +
    box(70, 60, 260, 176, ink.shade, 2) +
    times(
      12,
      (index) =>
        place(box(-7, -7, 14, 14, '#EAD7B6'), 84 + index * 21, 72, 45) +
        place(box(-7, -7, 14, 14, '#EAD7B6'), 84 + index * 21, 224, 45),
    ) +
    shape('M200 88 L288 148 L200 208 L112 148Z', '#EAD7B6') +
    shape('M200 102 L268 148 L200 194 L132 148Z', ink.main) +
    shape('M200 122 L238 148 L200 174 L162 148Z', ink.accent) +
    times(25, (index) =>
      line(`M${56 + index * 12} 40 V30 M${56 + index * 12} 256 V266`, '#F4EFE4', 2),
    ),
  chandelier: (ink) =>
    box(0, 0, 400, 300, mix(ink.back, '#FFFFFF', 0.25)) +
    faint(dot(200, 150, 140, '#FFF6DC'), 0.6) +
    line('M200 0 V96', ink.shade, 5) +
    oval(200, 100, 26, 9, ink.main) +
    shape('M188 100 L194 198 H206 L212 100Z', ink.main) +
    times(4, (index) => {
      // The index encodes both length and side: 0 and 1 give the long and short arms on the left,
      // at x 82 and 138, and 2 and 3 mirror them at 318 and 262.
      const reach = index % 2 ? 62 : 118;
      const side = index < 2 ? -1 : 1;
      const x = 200 + side * reach;
      return (
        line(`M200 186 Q${200 + side * reach * 0.6} 222 ${x} 164`, ink.main, 6) +
        oval(x, 162, 14, 5, ink.shade) +
        box(x - 4, 138, 8, 22, '#FBF8F2') +
        shape(`M${x} 118 q9 12 0 22 q-9 -10 0 -22Z`, '#F8D98C') +
        times(3, (drop) => shape(`M${x - 8 + drop * 8} 168 l4 10 l-4 7 l-4 -7Z`, '#DCEBF0'))
      );
    }) +
    shape('M200 200 l9 18 l-9 16 l-9 -16Z', '#DCEBF0'),
  workdesk: (ink) =>
    room(ink) +
    table(ink, mix(ink.wood, '#FFFFFF', 0.2), '#565D65') +
    box(150, 112, 104, 62, '#34373D', 4) +
    box(155, 117, 94, 52, '#A9C4D1', 2) +
    box(196, 174, 12, 10, '#565D65') +
    line('M104 184 V150 L126 130', '#565D65', 4) +
    shape('M116 126 L138 122 L140 142Z', ink.accent) +
    box(160, 176, 70, 14, ink.main, 7) +
    box(166, 132, 58, 50, ink.main, 14) +
    box(156, 214, 80, 14, ink.shade, 7) +
    line('M196 228 V256 M168 268 L196 254 L224 268', '#3B3F46', 6),
  // The quilting lines are 48 apart at the front edge and 38 at the back, so they draw together
  // with distance as the top narrows.
  mattress: (ink) =>
    room(ink) +
    shadow(200, 262, 160, 12) +
    shape('M60 176 L120 132 H330 L352 176Z', '#FDFCF8') +
    faint(
      times(6, (index) => line(`M${92 + index * 48} 176 L${132 + index * 38} 134`, ink.tint, 3)),
      0.7,
    ) +
    box(56, 174, 300, 62, '#F1EEE6', 12) +
    box(56, 194, 300, 9, ink.main) +
    box(56, 212, 300, 4, ink.tint) +
    line('M62 176 H350', '#DAD5C9', 3),
  // Each fold is 15 wide at the top but placed every 14, so neighbours overlap by 1 and the window
  // does not show between them there.
  curtains: (ink) =>
    box(0, 0, 400, 300, mix(ink.back, '#FFFFFF', 0.2)) +
    '<linearGradient id="pane" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#CFE2EC"/><stop offset="1" stop-color="#F5E9D6"/></linearGradient>' +
    box(116, 52, 168, 186, 'url(#pane)') +
    line('M200 52 V238 M116 140 H284', '#FFFFFF', 6) +
    box(30, 28, 340, 8, ink.wood, 4) +
    [44, 258]
      .map((x) =>
        times(7, (index) =>
          shape(
            `M${x + index * 14} 34 h15 q-4 110 3 232 h-20 q6 -120 2 -232Z`,
            index % 2 ? ink.main : ink.shade,
          ),
        ),
      )
      .join(''),
  chair: (ink) =>
    photoBackground(ink) +
    shadow(200, 264, 74, 9) +
    line('M156 262 V70 M244 262 V70', ink.wood, 10) +
    times(4, (index) => line(`M${174 + index * 17} 84 V164`, mix(ink.wood, '#FFFFFF', 0.15), 6)) +
    line('M156 78 H244', ink.wood, 13) +
    box(144, 168, 112, 20, ink.main, 8) +
    line('M148 188 L142 264 M252 188 L258 264 M150 224 H250', ink.wood, 8),
  // The sofa gets a copy of the ink with shade replaced by wood, which turns its arms and base
  // wooden without altering the original. The lawn is painted over the bushes to cut off their
  // lower edges.
  gardenset: (ink) =>
    `<g>${box(0, 0, 400, 300, '#D6E4E2')}</g>` +
    times(12, (index) =>
      dot(10 + index * 36, 120 + (index % 3) * 12, 34, index % 2 ? '#8FAE7E' : '#7E9F76'),
    ) +
    box(0, 170, 400, 130, '#B7C98F') +
    sofa({ ...ink, shade: ink.wood }, 70) +
    oval(210, 262, 66, 12, ink.wood),
};
