/*
 * Builds each picture of a place as one string of SVG elements, for a canvas 400 wide and 300
 * high. A drawing starts with a background that covers the canvas and then adds parts with +, so
 * the order of the terms is the order of painting and later parts cover earlier ones. The ink
 * passed in supplies the colours and the random choices, which are drawn in the order in which the
 * terms are evaluated. A gradient is written into the same string as the shape that refers to its
 * id, so id and url(#id) have to match.
 */
import type { Drawings } from './draw';
import { bed, plant, sofa } from './furniture';
import { mix, type Ink } from './ink';
import { countryside, gradient, room, shore, street } from './scenes';
import { box, dot, faint, line, oval, shadow, shape, times } from './shapes';

/**
 * Unlit panes share this colour in the building, the villa and the chalet; lit ones are #F6DFA8.
 */
const GLASS = '#A9C4D1';

/**
 * The foot of the trunk lies a tenth of the size below y, so the tree is slightly sunk into its
 * ground line. With y 216 and size 52 the trunk runs from 195.2 to 221.2, and the crown, centred
 * at 174.4 with radius 26, hides its upper end. The trunk stays 6 wide at any size.
 */
const tree = (x: number, y: number, size: number, leaf = '#7E9F76') =>
  box(x - 3, y - size * 0.4, 6, size * 0.5, '#8C7460') +
  dot(x, y - size * 0.8, size * 0.5, leaf) +
  dot(x + size * 0.3, y - size * 0.6, size * 0.34, mix(leaf, '#FFFFFF', 0.15));

/**
 * The six bars stand at x + 3 to x + 38, which keeps them inside the 40 wide slab. A change to the
 * width needs a new spacing as well.
 */
const balcony = (ink: Ink, x: number, y: number) =>
  box(x, y, 40, 9, ink.shade, 1) +
  faint(
    times(6, (bar) => line(`M${x + 3 + bar * 7} ${y + 1} V${y + 8}`, '#FFFFFF', 1)),
    0.7,
  );

/** A block of flats with its balconies. */
function building(ink: Ink): string {
  const wall = mix(ink.main, '#FFFFFF', 0.35);
  // Rows are 33 apart from y 42, so the fifth row ends at 194 and fits above the wall's foot at
  // 212. A sixth would end at 227, below the wall.
  const floors = 5;
  // The door comes after the windows because it covers parts of the two middle ones on the lowest
  // floor. The roof slab is 6 wider than the wall on both sides.
  return (
    street(ink) +
    box(96, 26, 208, 186, wall, 3) +
    box(254, 26, 50, 186, mix(wall, '#20242C', 0.08)) +
    box(90, 20, 220, 9, mix(wall, '#20242C', 0.2), 2) +
    times(floors, (floor) =>
      times(4, (column) => {
        const [x, y] = [112 + column * 48, 42 + floor * 33];
        // Takes one random value per window, twenty in all, so another floor or column also shifts
        // the values that later draws receive.
        const isLit = ink.random() > 0.75;
        // True for columns 0 and 3, the two outer ones.
        const hasBalcony = column % 3 === 0;
        // The balcony is 40 wide against the window's 30, hence x - 5. It starts 15 down, so it
        // covers the lowest 5 units of the pane and must be painted after it.
        return (
          box(x, y, 30, 20, isLit ? '#F6DFA8' : GLASS, 2) +
          line(`M${x + 15} ${y} V${y + 20}`, wall, 2) +
          (hasBalcony ? balcony(ink, x - 5, y + 15) : '')
        );
      }),
    ) +
    box(180, 184, 40, 28, ink.deep, 2) +
    tree(70, 216, 52) +
    tree(334, 216, 44)
  );
}

/**
 * Makes no random choice of its own; the variety comes from countryside and the ink's colours.
 * Both roof slabs follow the two storeys, so that the lower slab lies over the place where they
 * meet.
 */
function villa(ink: Ink): string {
  const wall = mix(ink.main, '#FFFFFF', 0.4);
  return (
    countryside(ink) +
    shadow(200, 232, 170, 10) +
    box(70, 132, 260, 96, wall) +
    box(150, 76, 150, 60, mix(wall, '#20242C', 0.06)) +
    box(142, 68, 166, 9, ink.shade, 2) +
    box(62, 125, 276, 9, ink.shade, 2) +
    box(166, 88, 44, 38, GLASS, 2) +
    box(220, 88, 62, 38, '#F6DFA8', 2) +
    box(86, 150, 82, 52, GLASS, 2) +
    line('M127 150 V202 M86 176 H168', wall, 3) +
    box(190, 154, 38, 74, '#94694A', 2) +
    dot(220, 192, 3, '#E3BA57') +
    box(250, 150, 62, 52, GLASS, 2) +
    line('M281 150 V202', wall, 3) +
    tree(46, 236, 66) +
    tree(356, 236, 58, '#8FAE6E') +
    times(8, (index) => dot(84 + index * 12, 226, 8, '#7E9F76')) +
    dot(280, 226, 8, '#7E9F76')
  );
}

function emptyRoom({ main, wood, random }: Ink): string {
  const wall = mix(main, '#FFFFFF', 0.6);
  const floor = mix(wood, '#FFFFFF', 0.4);
  // The back wall's left corner is at x 96, between y 46 and 196, and the side wall and the floor
  // both use these points, so they have to move together. The floorboards start 50 apart at the
  // back and end 92 apart at the front, running beyond the picture's edges, which gives the depth.
  // The door, drawn for a random value above 0.5, ends at 196, where the floor begins.
  return (
    box(0, 0, 400, 300, wall) +
    shape('M0 0 L96 46 V196 L0 262Z', mix(wall, '#20242C', 0.09)) +
    shape('M0 262 L96 196 H400 V300 H0Z', floor) +
    faint(
      times(7, (index) => line(`M${96 + index * 50} 196 L${-40 + index * 92} 300`, wood, 1.5)),
      0.5,
    ) +
    gradient('pane', '#CFE2EC', '#F5E9D6') +
    box(178, 58, 122, 96, '#FFFFFF', 3) +
    box(185, 65, 108, 82, 'url(#pane)') +
    line('M239 65 V147 M185 104 H293', '#FFFFFF', 4) +
    faint(shape('M190 196 L296 196 L340 268 L196 268Z', '#FFFFFF'), 0.35) +
    (random() > 0.5
      ? box(334, 66, 50, 130, mix(wood, '#FFFFFF', 0.2), 2) + dot(342, 134, 3, '#E3BA57')
      : '')
  );
}

/** The floor plan of a flat, with doors and furniture. */
function floorPlan(): string {
  const wall = '#34373D';
  const furniture = '#B9C4CB';
  // Takes no ink, so the plan is the same each time. Gaps in the wall paths are the doorways, and
  // each arc's radius equals its gap: the entrance is open from x 196 to 232, and its arc has
  // radius 36. The blue window strokes lie on top of the walls and therefore come after them.
  return (
    box(0, 0, 400, 300, '#FBFAF6') +
    times(20, (index) => line(`M${index * 20} 0 V300 M0 ${index * 20} H400`, '#EFECE4', 1)) +
    box(40, 30, 320, 240, '#FFFFFF') +
    box(46, 36, 128, 100, '#F3ECDD') +
    box(248, 36, 106, 100, '#F3ECDD') +
    box(180, 36, 62, 62, '#DDECEF') +
    box(46, 200, 92, 64, '#E9F0E2') +
    line('M40 30 H360 V270 H232 M196 270 H40 V30', wall, 6) +
    line(
      'M177 30 V70 M177 104 V138 M40 138 H140 M245 30 V104 M177 101 H190 M220 101 H245',
      wall,
      4,
    ) +
    line('M245 138 H300 M334 138 H360 M141 197 V230 M141 260 V270 M40 197 H141', wall, 4) +
    line('M232 270 A36 36 0 0 0 196 234 V270 M140 138 A34 34 0 0 0 174 104', '#8B939C', 1.5) +
    line('M70 30 H130 M270 30 H330 M360 180 V236 M40 216 V248', '#8FC3D6', 6) +
    box(62, 44, 66, 56, furniture, 4) +
    box(66, 48, 26, 14, '#FFFFFF', 3) +
    box(98, 48, 26, 14, '#FFFFFF', 3) +
    box(278, 44, 52, 54, furniture, 4) +
    box(290, 48, 28, 12, '#FFFFFF', 3) +
    box(186, 42, 50, 20, '#FFFFFF', 8) +
    oval(222, 80, 9, 11, '#FFFFFF') +
    box(50, 240, 82, 18, furniture, 2) +
    dot(70, 249, 5, '#FFFFFF') +
    dot(90, 249, 5, '#FFFFFF') +
    box(330, 170, 22, 78, furniture, 8) +
    box(262, 232, 62, 22, furniture, 8) +
    box(274, 184, 40, 30, '#D8B98F', 4) +
    dot(196, 178, 18, '#D8B98F')
  );
}

/** One of the five leaves at the top of a palm, from left to right. */
function palmLeaf(index: number): string {
  // Math.abs(index - 2) makes the bend symmetrical about the middle leaf: leaves 0 and 4 get -34
  // -6 and 34 -6, leaf 2 gets 0 -22.
  const bend = `${-34 + index * 17} ${-22 + Math.abs(index - 2) * 8}`;
  // Odd leaves end 8 higher, so leaf 1 has its tip at -26 6 and leaf 0 at -52 14.
  const tip = `${-52 + index * 26} ${14 - (index % 2) * 8}`;
  // The small q makes both points relative to 340 118, which is also where the chalet's palm trunk
  // ends. Move both together.
  return line(`M340 118 q${bend} ${tip}`, '#6E9A62', 7);
}

export const PLACES: Drawings = {
  floorplan: floorPlan,
  building,
  villa,
  emptyroom: emptyRoom,
  // The room fills the canvas and so has to come first; the sofa is painted over the plant where
  // they meet.
  livingroom: (ink) => room(ink) + plant(330, 234, 1) + sofa(ink, 40),
  bedroom: (ink) => room(ink) + bed(ink),
  // The distant blocks have tops between y 70 and 120 and are 100 high, so their lower ends reach
  // below the windows. The floor, painted later from y 172, hides that part. Both desks use the
  // same coordinates, shifted by 178.
  office: (ink) =>
    box(0, 0, 400, 300, '#E5EAEC') +
    gradient('pane', '#BCD6E4', '#EEF0EA') +
    times(4, (index) => box(14 + index * 96, 26, 86, 146, 'url(#pane)')) +
    faint(
      times(7, (index) => box(20 + index * 56, 120 - ink.random() * 50, 36, 100, '#93A9B6')),
      0.4,
    ) +
    box(0, 172, 400, 128, mix(ink.wood, '#FFFFFF', 0.5)) +
    times(
      2,
      (index) =>
        shadow(112 + index * 178, 268, 80, 8) +
        box(40 + index * 178, 204, 144, 10, '#FBFAF6', 3) +
        line(`M${52 + index * 178} 214 V266 M${172 + index * 178} 214 V266`, '#8B939C', 5) +
        box(82 + index * 178, 158, 60, 38, '#34373D', 3) +
        box(86 + index * 178, 162, 52, 30, ink.main, 1) +
        box(108 + index * 178, 196, 8, 8, '#565D65'),
    ) +
    plant(202, 262, 0.8),
  // The flowers step through three rows, at y 222, 232 and 242, and each one picks its own colour.
  garden: (ink) =>
    countryside(ink, '#9DBB7D') +
    times(9, (index) => box(6 + index * 46, 140, 6, 66, '#E9E1D2', 2)) +
    box(0, 152, 400, 6, '#E9E1D2') +
    box(0, 182, 400, 6, '#E9E1D2') +
    tree(70, 214, 84) +
    tree(342, 218, 70, '#8FAE6E') +
    shape('M150 300 Q190 250 196 214 H214 Q232 256 292 300Z', '#E6DAC3') +
    times(16, (index) =>
      dot(18 + index * 24, 222 + (index % 3) * 10, 5, ink.pick(['#D995A4', '#E3BA57', '#F1F0EC'])),
    ),
  // The pale rim is a larger shape beneath the water, so what stays visible around the water is
  // the edge. The canopy follows the pole and covers its top.
  pool: (ink) =>
    countryside(ink, '#D8CDB8') +
    gradient('water', '#6FBFC9', '#A6DDDE') +
    shape('M70 214 H336 L380 292 H22Z', '#F4EFE4') +
    shape('M88 222 H318 L352 282 H50Z', 'url(#water)') +
    times(3, (index) =>
      line(`M${110 + index * 60} ${240 + index * 12} q14 -7 28 0 t28 0`, '#DDF3F2', 2.5),
    ) +
    line('M92 206 V140', '#94694A', 4) +
    shape('M36 146 Q92 96 148 146Z', ink.main) +
    box(120, 194, 56, 8, '#FBFAF6', 3) +
    line('M124 202 V212 M172 202 V212 M172 194 L190 178', '#FBFAF6', 4) +
    tree(350, 208, 70),
  land: (ink) =>
    countryside(ink, '#C9B183') +
    shape('M96 216 H306 L360 282 H40Z', '#DBC79C') +
    times(5, (index) => line(`M${96 + index * 52} 200 V220`, '#F4EFE4', 5)) +
    line('M96 206 H304', '#C4524A', 2) +
    line('M40 282 L96 216 M360 282 L306 216', '#F4EFE4', 2) +
    tree(352, 204, 48),
  // Index 4 is the vertical middle row at x 200. The rows lie 16 apart at the horizon and 92 apart
  // at the bottom, so they seem to meet in the distance.
  field: (ink) =>
    countryside(ink, '#86AC62') +
    times(9, (index) =>
      line(
        `M${200 + (index - 4) * 16} 204 L${200 + (index - 4) * 92} 300`,
        index % 2 ? '#9CC074' : '#6F9650',
        9,
      ),
    ) +
    shape('M0 214 Q60 206 120 216 L60 300 H0Z', '#7FB4C0') +
    tree(334, 204, 56),
  // The handrail breaks off between x 190 and 246 to leave room for the door at 200 to 238.
  chalet: (ink) =>
    shore(ink) +
    box(96, 92, 208, 118, '#FBF8F2') +
    shape('M80 96 L200 42 L320 96Z', ink.main) +
    box(118, 118, 60, 50, GLASS, 2) +
    line('M148 118 V168', '#FBF8F2', 3) +
    box(200, 118, 38, 92, ink.shade, 2) +
    box(254, 118, 34, 50, GLASS, 2) +
    box(84, 206, 232, 8, '#B98A5E', 2) +
    times(10, (index) => line(`M${90 + index * 24} 186 V206`, '#C79E72', 3)) +
    line('M84 186 H190 M246 186 H316', '#C79E72', 4) +
    line('M352 214 Q350 150 340 118', '#8C7460', 7) +
    times(5, palmLeaf),
  beach: (ink) =>
    shore(ink) +
    shadow(172, 262, 90, 8) +
    line('M172 260 L186 116', '#FBF8F2', 6) +
    shape(
      'M84 140 Q172 46 286 152 Q262 128 236 146 Q212 122 186 140 Q156 118 132 138 Q108 122 84 140Z',
      ink.accent,
    ) +
    shape('M132 138 Q160 84 187 92 Q200 104 186 140 Q156 118 132 138Z', '#FBF8F2') +
    shape('M210 262 L290 262 L326 226 L314 222 L284 250 L210 250Z', ink.main) +
    dot(110, 262, 15, '#FBF8F2') +
    shape('M110 247 Q122 262 110 277 Q98 262 110 247Z', '#C4524A'),
  // The lights hang in a fixed wave: Math.sin takes the index as radians and moves each lamp by at
  // most 9 around y 96.
  hall: (ink) =>
    box(0, 0, 400, 300, mix(ink.deep, '#20242C', 0.2)) +
    shape('M0 0 H400 V70 Q300 110 200 70 Q100 110 0 70Z', ink.main) +
    times(13, (index) => dot(16 + index * 31, 96 + Math.sin(index) * 9, 4, '#FBE3A6')) +
    box(0, 214, 400, 86, ink.shade) +
    times(3, (index) => {
      const x = 70 + index * 130;
      // The cloth starts at y 214, the middle of the oval, so just the upper half of the table top
      // remains visible behind it.
      return (
        oval(x, 214, 48, 11, '#FBF8F2') +
        shape(
          `M${x - 48} 214 Q${x - 40} 256 ${x - 54} 272 H${x + 54} Q${x + 40} 256 ${x + 48} 214Z`,
          '#E9E3D6',
        ) +
        line(`M${x} 208 V186`, '#7E9F76', 3) +
        dot(x, 182, 9, ink.accent) +
        dot(x - 9, 188, 7, ink.tint) +
        dot(x + 9, 188, 7, '#FBF8F2')
      );
    }),
  // Layers go from far to near: sun, mountains, dunes, tent, animal. The shaded mountain side
  // reuses the points 170 78 and 250 176 of the slope beneath it, so the two have to change
  // together.
  desert: (ink) =>
    gradient('sky', '#F4CBA0', '#FBEBD2') +
    box(0, 0, 400, 300, 'url(#sky)') +
    dot(290, 92, 30, '#FFF3D6') +
    shape('M0 176 L70 96 L118 142 L170 78 L250 176Z', '#C58A66') +
    shape('M170 78 L250 176 H176Z', '#AD7452') +
    shape('M0 196 Q110 150 214 190 T400 172 V300 H0Z', ink.pick(['#E2A86E', '#DDA26C'])) +
    shape('M0 238 Q130 192 260 232 T400 224 V300 H0Z', '#CF8F57') +
    shape('M236 232 L286 174 L336 232Z', '#5D4A42') +
    shape('M276 232 L286 186 L298 232Z', '#F6DFA8') +
    line(
      'M110 250 q6 -24 18 -24 q3 -12 10 0 q3 -12 10 0 h12 l8 -18 h8 l-4 22 l-8 6 v20 M118 250 v-14 M150 250 v-16',
      '#5D4A42',
      5,
    ),
  // The sky reaches down to 180 and the river starts at 174, so the overlap leaves no gap. The
  // hull is painted after the mast and hides its lower end.
  felucca: (ink) =>
    gradient('sky', '#F3CFA6', '#F9E9D0') +
    box(0, 0, 400, 180, 'url(#sky)') +
    dot(104, 116, 22, '#FFF3D6') +
    shape('M0 160 Q90 140 200 156 T400 148 V190 H0Z', '#A5946F') +
    times(
      4,
      (index) =>
        line(`M${40 + index * 98} 156 v-26`, '#7C6A50', 3) +
        dot(40 + index * 98, 126, 11, '#7E9F76'),
    ) +
    gradient('nile', '#7DAAB2', '#5C8D9C') +
    box(0, 174, 400, 126, 'url(#nile)') +
    faint(
      times(6, (index) => line(`M${30 + index * 60} ${206 + (index % 3) * 26} h44`, '#FBEBD2', 3)),
      0.5,
    ) +
    line('M196 224 V96', '#7C5A3E', 5) +
    shape('M200 44 Q300 150 296 212 L200 204Z', mix(ink.main, '#FFFFFF', 0.3)) +
    shape('M192 90 L192 204 L126 208 Q140 140 192 90Z', '#FBF8F2') +
    shape('M108 214 H300 Q286 240 256 242 H146 Q118 238 108 214Z', '#94694A') +
    line('M110 218 H296', ink.accent, 4),
};
