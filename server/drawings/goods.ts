/*
 * Builds pictures of goods as SVG text. Each entry in the record is a function that takes an Ink
 * and returns one string, made by joining the strings of small shape helpers. A backdrop comes
 * first, and later pieces paint over earlier ones, so the order of the additions is the depth
 * order. Coordinates are fixed numbers on a canvas about 400 wide and 300 high. Most colours come
 * from the ink or are written in place; cookies alone also draws random numbers, which moves the
 * ink's shared sequence on.
 */
import type { Drawings } from './draw';
import type { Ink } from './ink';
import { countryside, gradient, photoBackground, room } from './scenes';
import { box, dot, faint, line, oval, place, ring, shadow, shape, times } from './shapes';

/**
 * The contents go in after the glass but before the lid, the shine and the label, so these three
 * stay in front. Contents must fit the glass, which spans x 134 to 266 and y 84 to 254.
 */
const jar = (ink: Ink, inside: string) =>
  photoBackground(ink) +
  shadow(200, 256, 84, 10) +
  box(134, 84, 132, 170, '#EAF0EE', 22) +
  inside +
  box(140, 58, 120, 32, ink.shade, 7) +
  faint(box(148, 104, 12, 130, '#FFFFFF', 6), 0.6) +
  box(158, 156, 84, 56, '#FBF8F2', 6);

/**
 * The heap is painted before the bowl, so whatever hangs below the rim at y 178 and within the
 * bowl's outline is hidden and seems to lie inside.
 */
const bowl = (ink: Ink, heap: string) =>
  photoBackground(ink) +
  shadow(200, 258, 120, 11) +
  heap +
  shape('M82 178 H318 Q312 252 236 254 H164 Q88 252 82 178Z', ink.main) +
  shape('M82 178 H318 L316 192 H84Z', ink.shade);

/** The positions of the cookies on their plate: a pyramid, from its lowest row to the top. */
const COOKIES: [x: number, y: number][] = [
  [118, 206],
  [159, 206],
  [200, 206],
  [241, 206],
  [282, 206],
  [138, 176],
  [198, 176],
  [258, 176],
  [200, 148],
];

/** Food, plants, machines and tools. */
export const GOODS: Drawings = {
  // The filling leaves 6 units of glass on each side: 140 to 260 inside 134 to 266. The hexagon
  // runs from y 166 to 202, so its middle, 184, is also the middle of the label.
  honey: (ink) =>
    jar(ink, gradient('honey', '#EDB948', '#C98524') + box(140, 104, 120, 144, 'url(#honey)', 18)) +
    shape('M200 166 l16 9 v18 l-16 9 l-16 -9 v-18Z', '#EDB948') +
    line('M292 98 L262 34', ink.wood, 7) +
    oval(296, 116, 14, 22, ink.wood),
  // The jump of 152 after the third olive keeps the bottle clear: x is 96, 110 and 124 on the
  // left, then 290 and 304 on the right, while the bottle fills 170 to 230.
  oliveoil: (ink) =>
    photoBackground(ink) +
    shadow(200, 258, 100, 10) +
    gradient('oil', '#B5B04A', '#7C8A34') +
    shape(
      'M170 96 Q170 78 182 70 V36 H218 V70 Q230 78 230 96 V242 Q230 254 218 254 H182 Q170 254 170 242Z',
      'url(#oil)',
    ) +
    box(178, 24, 44, 20, ink.wood, 4) +
    box(176, 142, 48, 66, '#FBF8F2', 4) +
    oval(200, 174, 9, 13, '#7C8A34') +
    times(5, (index) =>
      place(
        oval(0, 0, 11, 15, index % 2 ? '#7C8A34' : '#5F6B2A'),
        96 + index * 14 + (index > 2 ? 152 : 0),
        240 - (index % 2) * 9,
        index * 24,
      ),
    ),
  // Seventeen fruits fill rows of 6, 6 and 5. Each row sits 19 higher and 14 further right; index
  // 13 is in row 2, column 1, so it lands at x 174, y 136.
  dates: (ink) =>
    bowl(
      ink,
      times(17, (index) =>
        place(
          oval(0, 0, 21, 12, index % 3 ? '#7C4A2C' : '#96603A') +
            faint(line('M-11 -4 Q0 -8 11 -4', '#F0D9B8', 2), 0.6),
          112 + (index % 6) * 34 + Math.floor(index / 6) * 14,
          174 - Math.floor(index / 6) * 19,
          -18 + (index % 4) * 14,
        ),
      ),
    ),
  // Six eggs lie at y 166 and five at 142, moved 18 sideways to sit over the gaps. The lower ones
  // reach below the rim at 178, where the bowl covers them.
  eggs: (ink) =>
    bowl(
      ink,
      times(11, (index) =>
        place(
          oval(0, 0, 19, 25, index % 2 ? '#EBD3B4' : '#F7EADA'),
          112 + (index % 6) * 35 + (index > 5 ? 18 : 0),
          index > 5 ? 142 : 166,
          -10 + index * 5,
        ),
      ),
    ),
  // Upper cookies overlap lower ones because COOKIES lists the bottom row first. Each cookie uses
  // one random pick for its topping, so reordering or adding positions changes the colours of
  // those after it, and a second call with the same ink goes on with new picks.
  cookies: (ink) =>
    photoBackground(ink) +
    shadow(200, 248, 140, 12) +
    oval(200, 224, 140, 30, '#FBF8F2') +
    oval(200, 218, 118, 22, '#E9E3D6') +
    COOKIES.map(
      ([x, y]) =>
        oval(x, y + 6, 28, 17, '#B98A5E') +
        oval(x, y, 28, 17, '#DDB27E') +
        dot(x, y - 2, 6, ink.pick(['#A8553E', '#7E9F76', '#FBF8F2'])),
    ).join(''),
  // The saucer comes after the cup to cover its foot: the cup ends at y 244 and the saucer spans
  // 238 to 262. The beans form two rows of three, at y 244 and 234.
  coffee: (ink) =>
    photoBackground(ink) +
    shadow(190, 254, 120, 11) +
    shape('M116 130 H264 Q262 230 226 244 H154 Q118 230 116 130Z', '#FBF8F2') +
    oval(190, 130, 74, 16, '#E9E3D6') +
    oval(190, 131, 64, 12, '#6B4630') +
    shape('M190 138 q-22 -8 -12 -12 q8 -3 12 3 q4 -6 12 -3 q10 4 -12 12Z', '#D9B48A') +
    line('M262 154 Q306 156 296 192 Q286 214 248 212', '#FBF8F2', 11) +
    oval(190, 250, 108, 12, ink.main) +
    faint(
      [164, 192, 218].map((x) => line(`M${x} 106 q-9 -16 0 -30 t0 -28`, '#FFFFFF', 6)).join(''),
      0.7,
    ) +
    times(6, (index) =>
      place(
        oval(0, 0, 9, 6, '#6B4630'),
        318 + (index % 3) * 18,
        244 - Math.floor(index / 3) * 10,
        index * 40,
      ),
    ),
  // Both brewing groups are drawn around their own x, 132 and 268, which are equally far from the
  // centre at 200. Each cup ends at y 223, just above the base at 224, and the coffee stops at
  // 196, just above the cup's rim at 198.
  espresso: (ink) =>
    photoBackground(ink) +
    shadow(200, 254, 160, 11) +
    gradient('steel', ink.tint, ink.main) +
    box(56, 74, 288, 84, 'url(#steel)', 14) +
    box(72, 158, 256, 72, ink.deep, 4) +
    box(56, 224, 288, 26, 'url(#steel)', 6) +
    [132, 268]
      .map(
        (x) =>
          box(x - 22, 146, 44, 20, '#34373D', 5) +
          line(`M${x + 18} 160 h34`, ink.wood, 9) +
          shape(`M${x - 17} 198 h34 l-5 25 h-24Z`, '#FBF8F2') +
          line(`M${x} 168 V196`, '#6B4630', 4),
      )
      .join('') +
    dot(200, 112, 19, '#FBF8F2') +
    line('M200 112 L208 101', '#C4524A', 3) +
    times(4, (index) => shape(`M${92 + index * 62} 74 l4 -20 h26 l4 20Z`, '#FBF8F2')),
  // Everything in a deck shares the step of 96, so the second door, window, handle and loaves keep
  // their places: the doors start at y 66 and 162. The knobs stand at x 290, clear of the doors,
  // which end at 262.
  oven: (ink) =>
    room(ink) +
    shadow(200, 264, 130, 10) +
    gradient('steel', ink.tint, ink.main) +
    box(84, 44, 232, 216, 'url(#steel)', 8) +
    times(
      2,
      (index) =>
        box(102, 66 + index * 96, 160, 76, '#34373D', 6) +
        box(112, 76 + index * 96, 140, 56, '#A8662F', 4) +
        times(4, (loaf) => oval(132 + loaf * 34, 112 + index * 96, 15, 9, '#E0B070')) +
        line(`M110 ${72 + index * 96} H254`, '#C9CED2', 4),
    ) +
    times(4, (index) => dot(290, 86 + index * 42, 9, ink.deep)),
  // Rows run from the back to the front, so that larger, nearer pots paint over those behind.
  plant: (ink) =>
    countryside(ink, '#A98C62') +
    times(3, (row) =>
      times(5, (column) => {
        // Each row moves right, down and grows. Row 2, column 4 gives x 382, y 278 and size 1.14,
        // while the first pot has x 46, y 214 and size 0.7.
        const [x, y, size] = [46 + column * 78 + row * 12, 214 + row * 32, 0.7 + row * 0.22];
        // The pot and its plant are drawn around 0, 0 and then placed as one group, so they scale
        // together. Leaves climb the stem from -14 to -44 and lean 58 degrees to alternate sides.
        return place(
          shape('M-15 -4 H15 L11 20 H-11Z', '#3F454D') +
            line('M0 -4 V-44', '#7E6A4A', 4) +
            times(7, (leaf) =>
              place(
                oval(0, -9, 5, 12, leaf % 2 ? '#7E9F62' : '#9DBB7D'),
                0,
                -14 - leaf * 5,
                leaf % 2 ? 58 : -58,
              ),
            ),
          x,
          y,
          0,
          size,
        );
      }),
    ),
  // Every leaf grows from 0, 0, so turning it by its angle fans the leaves out from one point at
  // 200, 184. That point lies behind the pot's rim, y 166 to 185, which is painted later and hides
  // where they meet.
  pottedplant: (ink) =>
    room(ink) +
    shadow(200, 264, 80, 9) +
    [-64, -40, -16, 10, 34, 60]
      .map((angle, index) =>
        place(
          shape('M0 0 Q-26 -66 0 -134 Q26 -66 0 0Z', index % 2 ? '#7E9F76' : '#6B8F66') +
            line('M0 -8 V-118', '#A9C49B', 2),
          200,
          184,
          angle,
        ),
      )
      .join('') +
    shape('M142 176 H258 L244 262 H156Z', ink.main) +
    box(134, 166, 132, 19, ink.shade, 5),
  // Plants and drops share the sideways step of 9 per row, which keeps each drop 14 right of its
  // plant. In row 1, column 2 the plant is at 155, 227, the hose at y 233 and the drop starts at
  // 169, 235.
  irrigation: (ink) =>
    countryside(ink, '#A98C62') +
    times(
      5,
      (row) =>
        line(`M0 ${214 + row * 19} H400`, '#34373D', 4) +
        times(
          7,
          (column) =>
            dot(30 + column * 58 + row * 9, 208 + row * 19, 8, '#7E9F62') +
            shape(
              `M${44 + column * 58 + row * 9} ${216 + row * 19} q5 8 0 11 q-5 -3 0 -11Z`,
              '#6FAEC6',
            ),
        ),
    ) +
    box(318, 130, 46, 76, ink.main, 8) +
    line('M341 206 V224', '#34373D', 7),
  // The third bale spans 150 to 258 and so bridges the gap between the lower two, at 200 to 206.
  // The exclamation marks only tell the type checker that both numbers exist, since the rows are
  // inferred as plain number arrays.
  hay: (ink) =>
    countryside(ink, '#B7C07F') +
    shadow(200, 258, 140, 11) +
    [
      [92, 190],
      [206, 190],
      [150, 126],
    ]
      .map(
        ([x, y]) =>
          box(x!, y!, 108, 62, '#DDBB66', 9) +
          times(6, (index) => line(`M${x! + 8 + index * 17} ${y! + 10} l10 42`, '#C49C46', 2.5)) +
          line(`M${x! + 34} ${y!} V${y! + 62} M${x! + 76} ${y!} V${y! + 62}`, '#A8553E', 3),
      )
      .join(''),
  // The thread ends at 114, 160, exactly where the needle begins, so the two must move together.
  // The cloth comes last to lie over the bed.
  sewing: (ink) =>
    photoBackground(ink) +
    shadow(200, 252, 150, 11) +
    box(62, 226, 276, 20, ink.wood, 4) +
    shape('M92 206 H306 V226 H92Z', ink.main) +
    shape('M252 206 V122 H128 V160 H100 V104 Q100 92 114 92 H290 Q304 92 304 108 V206Z', ink.main) +
    line('M114 160 V200', '#8B939C', 5) +
    dot(306, 146, 21, ink.shade) +
    dot(306, 146, 9, ink.tint) +
    box(196, 66, 22, 28, ink.accent, 4) +
    line('M207 66 Q150 60 114 160', ink.accent, 1.5) +
    shape('M62 214 Q100 198 132 212 V226 H62Z', ink.accent),
  // The seams and the glare move 32 sideways from bottom to top, as the panel's own edges do (-111
  // to -79), which keeps them parallel. The second panel is larger, 1.1 against 0.86, and is
  // painted in front.
  solar: (ink) =>
    countryside(ink, '#A9BE8B') +
    times(2, (row) =>
      place(
        shape('M-120 50 L-84 -46 H120 L84 50Z', '#DCE3E6') +
          shape('M-111 45 L-79 -41 H111 L79 45Z', '#35506F') +
          times(4, (index) =>
            line(`M${-72 + index * 38} 45 L${-40 + index * 38} -41`, '#7E9DB8', 2),
          ) +
          line('M-101 16 H89 M-90 -13 H100', '#7E9DB8', 2) +
          faint(shape('M-60 45 L-28 -41 H2 L-30 45Z', '#FFFFFF'), 0.16) +
          line('M-50 50 V82 M50 50 V82', '#8B939C', 7),
        160 + row * 76,
        138 + row * 58,
        0,
        0.86 + row * 0.24,
      ),
    ),
  // The frame goes first, so the tank and the two lower boxes stand in front of it. The six fins
  // run from x 114 to 184, inside a box that ends at 194.
  generator: (ink) =>
    photoBackground(ink) +
    shadow(200, 252, 140, 12) +
    line('M84 238 V94 H316 V238Z', '#34373D', 10) +
    box(110, 108, 180, 48, ink.main, 12) +
    dot(160, 106, 12, '#34373D') +
    box(104, 164, 90, 68, '#6B737B', 6) +
    times(6, (index) => line(`M${114 + index * 14} 172 V224`, '#8B939C', 4)) +
    box(204, 164, 92, 68, ink.shade, 6) +
    dot(230, 190, 12, '#F1F0EC') +
    dot(266, 190, 12, '#F1F0EC') +
    box(222, 212, 52, 9, '#E3BA57', 3),
  // Body and grip are one outline. The battery starts at y 218 and the grip ends at 226, so
  // painting the battery later hides the join; the chuck overlaps the body's left edge in the same
  // way.
  drill: (ink) =>
    photoBackground(ink) +
    shadow(200, 250, 130, 11) +
    shape(
      'M138 96 H262 Q282 98 282 124 Q282 150 262 152 H236 L222 226 H174 L182 152 H138 Q120 150 120 124 Q120 98 138 96Z',
      ink.main,
    ) +
    box(162, 218, 70, 28, '#34373D', 7) +
    box(84, 108, 40, 32, '#34373D', 6) +
    line('M84 124 H34', '#9AA1A8', 8) +
    shape('M182 152 H204 Q198 176 178 176Z', '#34373D') +
    times(4, (index) => line(`M${222 + index * 12} 110 V138`, ink.shade, 5)),
  // The tools must come before the box: the wrench and the hammer reach down to about y 157, and
  // the front, which starts at 146, hides their ends.
  toolbox: (ink) =>
    photoBackground(ink) +
    shadow(200, 254, 130, 12) +
    place(
      box(-6, -80, 12, 110, '#9AA1A8', 5) +
        shape('M-20 -100 Q-22 -72 0 -72 Q22 -72 20 -100 L10 -90 H-10Z', '#9AA1A8'),
      140,
      128,
      -14,
    ) +
    place(box(-5, -50, 10, 90, ink.wood, 4) + box(-26, -72, 52, 24, '#565D65', 5), 262, 118, 16) +
    place(box(-7, -70, 14, 50, ink.accent, 6) + box(-2, -22, 4, 50, '#C9CED2'), 204, 118, 2) +
    box(84, 146, 232, 104, ink.main, 10) +
    box(84, 146, 232, 26, ink.shade, 8) +
    box(174, 160, 52, 24, '#C9CED2', 5),
  // The suds are painted after the bucket so they cover its rim at y 196; the middle one sits 9
  // higher than the others.
  broom: (ink) =>
    room(ink) +
    shadow(196, 268, 110, 9) +
    line('M262 40 L176 206', ink.wood, 8) +
    shape('M148 190 L196 214 L172 264 Q132 262 112 236Z', '#E3BA57') +
    line('M146 206 L128 244 M162 214 L146 254 M178 220 L162 260', '#C49C46', 3) +
    shape('M232 196 H320 L310 266 H242Z', ink.main) +
    line('M236 200 Q276 146 316 200', '#8B939C', 5) +
    [252, 276, 298].map((x, index) => dot(x, 190 - (index % 2) * 9, 13, '#FFFFFF')).join(''),
  // The can's surface repeats the main colour of the painted wall, and the roller uses the darker
  // shade so that it stands out against the fresh paint behind it.
  paint: (ink) =>
    room(ink) +
    faint(
      shape(
        'M60 30 H200 V150 Q190 170 180 150 V180 Q168 196 158 176 V150 Q120 170 100 150 V200 Q88 212 80 196 V150 H60Z',
        ink.main,
      ),
      0.9,
    ) +
    place(
      box(-56, -22, 112, 40, ink.shade, 12) +
        line('M56 -2 H74 V34 H6 V60', '#8B939C', 6) +
        box(-4, 58, 20, 60, ink.wood, 8),
      150,
      50,
      0,
    ) +
    shadow(290, 264, 60, 8) +
    box(242, 176, 96, 86, '#D9DDDF', 6) +
    oval(290, 178, 48, 13, ink.main) +
    line('M242 182 Q290 120 338 182', '#8B939C', 4),
  // The mattress covers the foot of the raised backrest, and the blanket starts at y 182, 8 above
  // the mattress, so it seems to wrap over it.
  medicalbed: (ink) =>
    room(ink) +
    shadow(200, 268, 160, 9) +
    line('M70 258 V130 M330 258 V168', '#A9B0B6', 10) +
    shape('M78 196 L150 190 L84 138 L74 148Z', '#5B8DB8') +
    box(76, 190, 256, 28, '#FDFCF8', 8) +
    box(168, 182, 160, 24, ink.accent, 8) +
    box(76, 216, 256, 9, '#8B939C', 3) +
    box(84, 142, 52, 24, '#FDFCF8', 9) +
    dot(92, 264, 9, '#34373D') +
    dot(312, 264, 9, '#34373D'),
  // Eight spokes at steps of 45 degrees make a full turn. Their length of 46 equals the inner
  // ring's radius, and both use the centre 180, 208, so a change to one needs the others changed
  // too.
  wheelchair: (ink) =>
    room(ink) +
    shadow(200, 268, 110, 9) +
    line('M150 84 L158 176 H254 L266 250 H296', '#8B939C', 8) +
    line('M130 88 H152', '#34373D', 9) +
    box(146, 96, 16, 82, ink.main, 6) +
    box(154, 166, 104, 18, ink.main, 7) +
    ring(180, 208, 56, '#34373D', 8) +
    ring(180, 208, 46, '#C9CED2', 3) +
    times(8, (index) => place(line('M0 0 V-46', '#C9CED2', 2), 180, 208, index * 45)) +
    dot(276, 250, 15, '#34373D') +
    box(168, 136, 74, 8, '#34373D', 4),
};
