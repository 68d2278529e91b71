/*
 * Layout pieces for the details of a seller: labelled facts, plain lines and tags. All three take
 * finished texts and keep no state. `Facts` and `Lines` draw a separator before every entry but
 * the first, so callers pass just the entries. An empty list gives an empty box, so hiding a whole
 * section is up to the caller.
 */
import { Fragment } from 'react';

import { IconTile } from '@/kit/controls/menu';
import type { Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

/**
 * `label` is also the React key in `Facts`, so one list must not contain the same label twice.
 */
export interface Fact {
  icon: Glyph;
  label: string;
  value: string;
}

/** Facts about a seller, each below its label. */
export function Facts({ items }: { items: readonly Fact[] }) {
  return (
    <Box>
      {items.map(({ icon, label, value }, index) => (
        <Fragment key={label}>
          {index ? <Box style={ui.line} /> : null}
          <Box style={styles.fact}>
            <IconTile Icon={icon} size={34} />
            <Box style={styles.grow}>
              <Text size={12} color={colors.ink2}>
                {label}
              </Text>
              <Text userContent weight="medium" size={15}>
                {value}
              </Text>
            </Box>
          </Box>
        </Fragment>
      ))}
    </Box>
  );
}

interface Line {
  title: string;
  /**
   * Leaving it out marks a one-line entry, whose title then has regular weight. With a detail the
   * title is bold, to stand out from the smaller text below it.
   */
  detail?: string;
}

/** A list of branches or projects. */
export function Lines({ items }: { items: readonly Line[] }) {
  // The index is the key because two branches or projects may have the same title. That works as
  // the rows hold no state of their own.
  return (
    <Box>
      {items.map(({ title, detail }, index) => (
        <Fragment key={index}>
          {index ? <Box style={ui.line} /> : null}
          <Box style={styles.line}>
            <Box style={styles.dot} />
            <Box style={styles.grow}>
              <Text userContent weight={detail === undefined ? 'regular' : 'bold'}>
                {title}
              </Text>
              {detail ? (
                <Text userContent size={13} color={colors.ink2}>
                  {detail}
                </Text>
              ) : null}
            </Box>
          </Box>
        </Fragment>
      ))}
    </Box>
  );
}

/** Short labels that wrap onto several lines. */
export function Tags({ items }: { items: readonly string[] }) {
  // The text itself is the key here, so `items` must not contain duplicates.
  return (
    <Box style={styles.tags}>
      {items.map((item) => (
        <Box key={item} style={styles.tag}>
          <Text size={13} weight="medium" color={colors.navy}>
            {item}
          </Text>
        </Box>
      ))}
    </Box>
  );
}

/**
 * The dot's top margin lowers it from the edge of the row towards the first line of text. It stays
 * beside the title when a detail or a wrapped title makes the row taller.
 */
const styles = {
  fact: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  grow: { flex: 1 },
  line: { flexDirection: 'row', gap: 10, paddingVertical: 10 },
  dot: { width: 7, height: 7, borderRadius: 4, marginTop: 8, backgroundColor: colors.accent },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    borderRadius: 14,
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: bgTone('#EEF3F6'),
  },
} as const;
