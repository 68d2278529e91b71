/** Colours that a listing's text names. */
const COLOURS: Record<string, string> = {
  white: '#F1F0EC',
  black: '#34373D',
  silver: '#C3C9CF',
  grey: '#8B939C',
  red: '#C4524A',
  orange: '#DE8A4E',
  yellow: '#E3BA57',
  gold: '#CFA25A',
  beige: '#D9C3A3',
  sand: '#DCC9AC',
  brown: '#94694A',
  green: '#5F8F6B',
  sage: '#9DB59A',
  teal: '#4E9A97',
  blue: '#5B8DB8',
  navy: '#35506F',
  purple: '#8B7BB0',
  pink: '#D995A4',
};

/** Colours of the wall and the table behind a thing. */
const BACKDROPS: [string, string][] = [
  ['#EFE7DB', '#DDCFBC'],
  ['#E3EAE4', '#CAD6CB'],
  ['#E2E9EF', '#C8D4DF'],
  ['#F0E2DA', '#E0CABD'],
  ['#E9E5EE', '#D3CCDD'],
  ['#EDEAE0', '#D6D0BF'],
  ['#DFEAEA', '#C2D5D5'],
  ['#F2E9D8', '#E2D2B4'],
];

const WOODS = ['#B98A5E', '#A87850', '#C79E72', '#8F6646'];

/** The colours and random numbers of a drawing, which are always the same for its name. */
export interface Ink {
  main: string;
  /** `shade` and `deep` are darker than the main colour, `tint` is lighter. */
  shade: string;
  deep: string;
  tint: string;
  back: string;
  table: string;
  wood: string;
  /** A second colour that goes with the first. */
  accent: string;
  /** The next random number from 0 to 1. */
  random(): number;
  /** A random one of the choices. */
  pick<T>(choices: readonly T[]): T;
}

export function inkFor(colour: string, seed: number): Ink {
  let state = Math.imul(seed + 11, 2654435761) >>> 0 || 1;
  const random = () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state = (state ^ (state << 5)) >>> 0;
    return state / 2 ** 32;
  };
  random();
  const pick = <T>(choices: readonly T[]): T => choices[Math.floor(random() * choices.length)]!;
  const main = COLOURS[colour] ?? pick(Object.values(COLOURS));
  const [back, table] = pick(BACKDROPS);
  return {
    main,
    shade: mix(main, '#20242C', 0.18),
    deep: mix(main, '#20242C', 0.42),
    tint: mix(main, '#FFFFFF', 0.38),
    back,
    table,
    wood: pick(WOODS),
    accent: pick(['#C97B63', '#6E9A86', '#6C8FB0', '#D2A65C', '#A386A8']),
    random,
    pick,
  };
}

export function mix(from: string, to: string, share: number): string {
  const part = (text: string, start: number) => parseInt(text.slice(start, start + 2), 16);
  return `#${[1, 3, 5]
    .map((start) => Math.round(part(from, start) * (1 - share) + part(to, start) * share))
    .map((value) => value.toString(16).padStart(2, '0'))
    .join('')}`;
}
