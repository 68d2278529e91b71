/*
 * Shows the score of a listing while it is being written, with a bar, the open tips and, below
 * them, any similar listings of the seller. The score, label and tips come from listingQuality,
 * and this component only chooses colours and layout. Duplicates gets the full props and does its
 * own lookup, so the score doesn't wait for the network.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import { useMemo } from 'react';

import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';

import { Duplicates, type PublishQualityProps } from './Duplicates';
import { GOOD_SCORE, listingQuality, STRONG_SCORE } from './model';

/** Rates the listing and warns of duplicates. Neither prevents publishing. */
export function PublishQuality(props: PublishQualityProps) {
  const { title, body, price, free, images, attrs, fields } = props;
  // The inputs are listed one by one because props is a new object on each render. attrs and
  // fields are compared by reference, so a caller that rebuilds them causes a new rating.
  const { score, label, tips } = useMemo(
    () => listingQuality({ title, body, price, free, images, attrs, fields }),
    [title, body, price, free, images, attrs, fields],
  );
  const color = colorOf(score);
  // Tips of level "ok" have an empty text and would show as blank warnings. If none but these
  // remain, the green line below appears instead.
  const openTips = tips.filter(({ level }) => level !== 'ok');
  return (
    <>
      <Box style={styles.box}>
        <Box style={ui.between}>
          <Box style={styles.heading}>
            <Icon of={Lightbulb} size={20} color={colors.navy} />
            <Text weight="bold" size={16}>
              جودة إعلانك
            </Text>
          </Box>
          <Text weight="bold" color={color} style={styles.score}>
            {`${score}/100 · ${label}`}
          </Text>
        </Box>
        <Box style={styles.track}>
          <Box style={[styles.fill, { width: `${score}%`, backgroundColor: color }]} />
        </Box>
        {openTips.length ? (
          openTips.map(({ key, level, text }) => (
            <Box key={key} style={styles.tip}>
              <Icon
                of={CircleAlert}
                size={18}
                color={level === 'warn' ? colors.red : tones.amber.icon}
              />
              <Text size={13} style={styles.words}>
                {text}
              </Text>
            </Box>
          ))
        ) : (
          <Box style={styles.tip}>
            <Icon of={CircleCheck} size={18} color={colors.ok} />
            <Text size={13} color={colors.ok} style={styles.words}>
              إعلانك مكتمل وجاهز للنشر.
            </Text>
          </Box>
        )}
      </Box>
      <Duplicates listing={props} />
    </>
  );
}

/**
 * Uses the same limits as the label in the model, so colour and words agree: 88 is green, 70 amber
 * and 59 red. The bar's width takes the score as a percentage and relies on it staying within 0 to
 * 100.
 */
function colorOf(score: number) {
  if (score >= STRONG_SCORE) return colors.ok;
  if (score >= GOOD_SCORE) return tones.amber.text;
  return colors.red;
}

const styles = {
  box: { ...ui.box, backgroundColor: colors.card },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  score: { flexShrink: 1 },
  track: { height: 6, borderRadius: 3, backgroundColor: bgTone('#E9EFF1'), overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
  tip: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
} as const;
