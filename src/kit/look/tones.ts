import { bgTone, fgTone, isDark } from './theme';

export type Tone = 'navy' | 'mint' | 'amber' | 'red' | 'green' | 'blue' | 'violet' | 'grey';

interface ToneColors {
  /** The background of an icon tile. `icon` is the colour of its icon. */
  tile: string;
  icon: string;
  /** The background of a pill. `text` is the colour of its label, whose small letters need more contrast. */
  fill: string;
  text: string;
}

/** The colours of badges, pills and icon tiles. */
export const tones: Record<Tone, ToneColors> = {
  navy: tone('#F2F6FA', '#36506B', '#E6EDF5', '#2B4560'),
  mint: tone('#F1FAF7', '#2E9C88', '#DDF3EC', '#11655A'),
  amber: tone('#FFF9EC', '#A0742A', '#FCEFD2', '#7A5212'),
  red: tone('#FDF1F1', '#C9545B', '#FBE3E4', '#A32A33'),
  green: tone('#F0F9F3', '#2F8F5B', '#E0F3E7', '#0B6340'),
  blue: tone('#F0F6FE', '#3B78C4', '#E1EDFC', '#1F5AA3'),
  violet: tone('#F6F3FD', '#7A5CC0', '#ECE6FA', '#5B3FA3'),
  grey: tone('#F5F6F7', '#6B7780', '#ECEFF1', '#4F5C65'),
};

function tone(tile: string, icon: string, fill: string, text: string): ToneColors {
  // In dark mode, `bgTone` would turn some `tile` colours into the card's colour, so tiles get `fill`.
  return {
    tile: bgTone(isDark ? fill : tile),
    icon: fgTone(icon),
    fill: bgTone(fill),
    text: fgTone(text),
  };
}
