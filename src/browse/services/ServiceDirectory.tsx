/*
 * Filters each group by the typed text and passes what is left to a MenuSection. Only the raw text
 * is state; the filter runs again on each render, and it runs before the mapping because
 * `mentions` needs the detail that the mapping replaces with a translated subtitle.
 */
import { useState } from 'react';

import { MenuSection } from '@/kit/controls/menu';
import { SearchField } from '@/kit/controls/SearchField';
import { Box } from '@/kit/look/primitives';
import { translate } from '@/locale/translate';

import { groups } from './groups';
import { mentions } from './nativeServices';

/** The services by group, with a search field. */
export function ServiceDirectory() {
  const [text, setText] = useState('');
  // A group without a match still gets its MenuSection, with an empty list; the test expects no
  // header for it.
  return (
    <Box style={styles.column}>
      <SearchField value={text} onChange={setText} placeholder="ابحث عن خدمة" />
      {groups.map(({ title, items }) => (
        <MenuSection
          key={title}
          title={title}
          items={items
            .filter((service) => mentions(service, text))
            .map(({ detail, ...service }) => ({ ...service, subtitle: translate(detail) }))}
        />
      ))}
    </Box>
  );
}

const styles = { column: { gap: 22 } } as const;
