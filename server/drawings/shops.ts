/*
 * Assembles shop, portrait, emblem and book pictures by adding SVG strings from back to front. The
 * portraits share the outline, backdrop, skin and face helpers declared below the record, while
 * the shopfront uses the ones for goods and awning. These constants may stand after SHOPS because
 * the entries read them when a drawing is called, which must not happen before the module has
 * finished loading.
 */
import type { Drawings } from './draw';
import { mix, type Ink } from './ink';
import { gradient, photoBackground, street } from './scenes';
import { box, dot, faint, line, oval, shadow, shape, times } from './shapes';

/** Pictures for shops and accounts, and a book. */
export const SHOPS: Drawings = {
  /** The drawing is still complete when it is cropped to a wide cover. */
  shopfront: (ink) =>
    street(ink) +
    box(30, 96, 340, 150, mix(ink.main, '#FFFFFF', 0.12), 4) +
    box(30, 96, 340, 26, ink.deep, 4) +
    faint(box(130, 104, 140, 9, '#FFFFFF', 4), 0.85) +
    gradient('window', '#F7E6BE', '#E8BE77') +
    box(46, 150, 118, 78, 'url(#window)', 3) +
    box(236, 150, 118, 78, 'url(#window)', 3) +
    box(174, 146, 52, 100, ink.deep, 3) +
    box(181, 154, 38, 60, 'url(#window)', 2) +
    dot(218, 222, 3, '#F4EFE4') +
    goods(ink, 54) +
    goods(ink, 244) +
    awning(ink) +
    box(30, 244, 340, 8, mix(ink.deep, '#000000', 0.2)),

  // One of three emblems is picked as a function and then called, so the other two are not built.
  emblem: (ink) => {
    const pale = mix(ink.main, '#FFFFFF', 0.88);
    return (
      box(0, 0, 400, 300, ink.shade) +
      ink.pick([
        () =>
          shape('M200 78 L262 114 V186 L200 222 L138 186 V114Z', pale) +
          dot(200, 150, 27, ink.main),
        () => dot(176, 150, 52, pale) + faint(dot(226, 150, 52, ink.accent), 0.85),
        () =>
          shape('M140 212 V118 Q200 66 260 118 V212Z', pale) + box(182, 158, 36, 54, ink.main, 18),
      ])()
    );
  },

  man: (ink) => {
    const [skin, hair] = [skinOf(ink), ink.pick(['#2E2623', '#43332B', '#5B4334', '#7A7570'])];
    // Hair is painted twice: an oval behind the head, and the fringe last, over the forehead.
    return (
      backdrop(ink) +
      oval(200, 112, 60, 58, hair) +
      shape(SHOULDERS, ink.shade) +
      box(178, 178, 44, 50, mix(skin, '#000000', 0.1), 18) +
      face(skin) +
      shape('M150 128 Q152 74 200 74 Q248 74 250 128 Q226 100 150 128Z', hair)
    );
  },

  // The large oval has the same colour as the shoulders, so both merge into one shape around the
  // face.
  woman: (ink) =>
    backdrop(ink) +
    oval(200, 146, 74, 92, ink.main) +
    shape(SHOULDERS, ink.main) +
    face(skinOf(ink)),

  // The page block reaches 6 units beyond the cover on the right, which shows as the edge of the
  // pages.
  book: (ink) =>
    photoBackground(ink) +
    shadow(200, 250, 100, 12) +
    box(136, 62, 138, 186, '#F4EFE4', 3) +
    box(126, 58, 142, 190, ink.main, 4) +
    box(126, 58, 15, 190, ink.deep, 4) +
    ink.pick([
      () =>
        box(158, 84, 90, 8, '#F4EFE4', 3) +
        box(172, 100, 62, 5, ink.tint, 2) +
        dot(203, 168, 30, ink.accent),
      () => box(156, 180, 96, 40, '#F4EFE4', 2) + shape('M156 160 L204 92 L252 160Z', ink.tint),
      () =>
        times(5, (index) => line(`M156 ${92 + index * 17} H252`, ink.tint, 5)) +
        box(176, 198, 56, 8, '#F4EFE4', 3),
    ])(),
};

const SHOULDERS = 'M92 300 Q98 218 200 214 Q302 218 308 300Z';
const backdrop = ({ back, accent }: Ink) => box(0, 0, 400, 300, mix(back, accent, 0.22));
const skinOf = ({ pick }: Ink) => pick(['#E2B48F', '#C98F66', '#B57C55', '#EBC3A0']);
const face = (skin: string) =>
  oval(200, 138, 49, 60, skin) +
  dot(182, 138, 4, '#2B2A2E') +
  dot(218, 138, 4, '#2B2A2E') +
  line('M184 166 Q200 178 216 166', '#8E4B3C', 4);

/**
 * Five items 21 apart and 16 wide take up 100 units, which fits the 118 wide shop windows.
 */
const goods = (ink: Ink, x: number) =>
  times(5, (index) => {
    const height = 18 + ink.random() * 26;
    // Subtracting the height from 222 puts all items on one shelf line, whatever their height.
    return box(
      x + index * 21,
      222 - height,
      16,
      height,
      ink.pick([ink.accent, ink.shade, ink.wood]),
      2,
    );
  });

/**
 * Ten stripes of 35 run from x 26 to 376, slightly past the shop front on both sides. The arc's
 * radius 17.5 is half a stripe, so each ends in a full scallop.
 */
const awning = ({ main, accent }: Ink) =>
  times(10, (index) =>
    shape(
      `M${26 + index * 35} 120 h35 v20 a17.5 12 0 0 1 -35 0Z`,
      index % 2 ? mix(main, '#FFFFFF', 0.8) : accent,
    ),
  );
