/*
 * Supplies the backgrounds on which other drawings are built. Each scene covers the whole canvas
 * with opaque layers, so a drawing has to put it before its own parts. The scenes write gradients
 * with the ids wall, top, pane, sky and sea into their result; a drawing that adds another
 * gradient needs an id its scene does not use, as the pool does with water over countryside's sky.
 */
import { mix, type Ink } from './ink';
import { box, dot, faint, line, oval, shape, times } from './shapes';

/** A table in front of a plain wall, lit from one side. */
export function photoBackground({ back, table }: Ink): string {
  // The table's edge is at y 218, so objects meant to stand on it need their shadow below that
  // line.
  return (
    gradient('wall', mix(back, '#FFFFFF', 0.35), back) +
    box(0, 0, 400, 300, 'url(#wall)') +
    gradient('top', table, mix(table, '#FFFFFF', 0.22)) +
    box(0, 218, 400, 82, 'url(#top)') +
    faint(oval(110, 60, 190, 110, '#FFFFFF'), 0.22)
  );
}

/** A room with a window, pictures or a mirror on the wall. */
export function room(ink: Ink): string {
  // The functions are taken out of the ink and called on their own, so they must work without
  // this.
  const { back, wood, accent, random, pick } = ink;
  const wall = mix(back, '#FFFFFF', 0.2);
  const floor = mix(wood, '#FFFFFF', 0.45);
  // Picks a function, and the call at the end runs just that one. The pane gradient is thus
  // written only when the window is chosen.
  const decoration = pick([
    // A window with evening light.
    () =>
      box(286, 34, 78, 98, '#FFFFFF', 3) +
      gradient('pane', '#CFE2EC', '#F3E6D0') +
      box(292, 40, 66, 86, 'url(#pane)') +
      box(323, 40, 4, 86, '#FFFFFF') +
      box(292, 80, 66, 4, '#FFFFFF'),
    // Two frames.
    () =>
      box(50, 44, 50, 62, wood, 2) +
      box(56, 50, 38, 50, '#FBF8F2') +
      shape('M56 100 L72 74 L82 88 L94 70 L94 100Z', accent) +
      box(110, 58, 36, 36, wood, 2) +
      box(115, 63, 26, 26, mix(accent, '#FFFFFF', 0.6)),
    // A round mirror.
    () =>
      dot(318, 80, 36, wood) +
      dot(318, 80, 31, '#DCE7EA') +
      faint(oval(308, 70, 10, 16, '#FFFFFF'), 0.7),
  ])();
  return (
    box(0, 0, 400, 220, wall) +
    faint(
      shape(
        random() > 0.5 ? 'M0 0 L150 0 L40 220 L0 220Z' : 'M400 0 L260 0 L340 220 L400 220Z',
        '#FFFFFF',
      ),
      0.25,
    ) +
    decoration +
    box(0, 212, 400, 8, mix(wall, '#FFFFFF', 0.6)) +
    box(0, 220, 400, 80, floor) +
    faint(
      times(4, (index) => line(`M0 ${236 + index * 18} H400`, wood, 1)),
      0.3,
    )
  );
}

/** A quiet street: sky, houses far away, asphalt. */
export function street({ random, pick, accent }: Ink): string {
  // Sky and horizon are picked as a pair so that they suit each other; as const types each pair as
  // a tuple.
  const [sky, horizon] = pick([
    ['#CFE0EA', '#F2E9DC'],
    ['#D8E4E6', '#EFE5D6'],
    ['#E3DFE8', '#F4E3D3'],
    ['#C9DDE6', '#E6EEEC'],
  ] as const);
  const wall = pick(['#DCCFBC', '#D3CBC0', '#CFD3CD', '#E0CFC0']);
  let x = -20;
  let houses = '';
  // Starting at -20 lets the left edge cut the first house. Widths run from 44 to 84 for random
  // values from 0 to 1, so the loop ends after ten houses at most.
  while (x < 400) {
    const width = 44 + random() * 40;
    const height = 50 + random() * 74;
    const top = 196 - height;
    // The divisors 22 and 18 exceed the window steps 21 and 17, which keeps windows inside. A
    // house 60 wide and 70 high gets three columns ending at 50 and three rows ending at 62.
    houses +=
      box(x, top, width - 3, height, mix(wall, horizon, random() * 0.5)) +
      times(Math.floor(height / 22), (row) =>
        times(Math.floor(width / 18), (column) =>
          box(x + 8 + column * 17, top + 9 + row * 21, 8, 11, mix(wall, '#7F8FA0', 0.35), 1),
        ),
      );
    x += width;
  }
  const treeX = 20 + random() * 350;
  // The pavement follows the houses and the tree, and covers the foot of the trunk from y 196.
  return (
    gradient('sky', sky, horizon) +
    box(0, 0, 400, 200, 'url(#sky)') +
    faint(houses, 0.75) +
    box(treeX, 158, 5, 42, '#8C7460') +
    dot(treeX + 2, 146, 24, mix('#7FA07F', accent, 0.1)) +
    dot(treeX + 16, 158, 16, '#8FAE8B') +
    box(0, 196, 400, 14, '#CFC9BE') +
    box(0, 208, 400, 92, '#9CA0A3') +
    times(5, (index) => box(10 + index * 90, 272, 46, 5, '#E9E6DD', 2))
  );
}

/** Open country under a wide sky. */
export function countryside({ random, pick }: Ink, ground = '#A9BE8B'): string {
  const [sky, horizon] = pick([
    ['#BFDCE8', '#F1EBDD'],
    ['#CCE0E4', '#F6E4CC'],
    ['#C6D9E6', '#E9EEE8'],
  ] as const);
  // Keeps the sun, radius 22, between x 60 and 340, clear of both edges.
  const sunX = 60 + random() * 280;
  return (
    gradient('sky', sky, horizon) +
    box(0, 0, 400, 300, 'url(#sky)') +
    dot(sunX, 66, 22, '#FFF3D2') +
    shape('M0 176 Q90 130 190 168 T400 150 V300 H0Z', mix(ground, horizon, 0.45)) +
    shape('M0 204 Q140 176 260 200 T400 196 V300 H0Z', ground)
  );
}

/** The sea with its beach. */
export function shore({ random }: Ink): string {
  // The second sand shape has the same edge 8 lower, which leaves a lighter strip along the water.
  return (
    gradient('sky', '#BFE0EC', '#F7EBD8') +
    box(0, 0, 400, 150, 'url(#sky)') +
    dot(70 + random() * 260, 60, 20, '#FFF4D6') +
    gradient('sea', '#5FA9B8', '#A5D6D6') +
    box(0, 130, 400, 90, 'url(#sea)') +
    shape('M0 208 Q70 196 140 208 T280 206 T400 204 V300 H0Z', '#F3E7D0') +
    shape('M0 216 Q70 204 140 216 T280 214 T400 212 V300 H0Z', '#EAD7B6')
  );
}

/** Defines a vertical gradient, which shapes use as `url(#id)`. */
export const gradient = (id: string, top: string, bottom: string) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
