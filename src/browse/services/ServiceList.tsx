/*
 * Searches nativeServices by typed text and chosen group and shows the result as a grid of cards.
 * ServiceList owns both pieces of state, and matchingServices applies them together on each
 * render, so a service must pass both. With results the page shows their number and the grid;
 * without them it shows a message whose button resets the search. A press on a card sends the
 * service's path to onOpen, and the caller navigates.
 */
import SearchX from 'lucide-react-native/icons/search-x';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { card, IconTile } from '@/kit/controls/menu';
import { SearchField } from '@/kit/controls/SearchField';
import { Empty } from '@/kit/data/states';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { choicesOf } from '@/lib/collections';
import { counted } from '@/locale/counted';

import { Grid } from '../Grid';
import {
  HUB_GROUPS,
  matchingServices,
  nativeServices,
  type HubGroup,
  type NativeService,
} from './nativeServices';

/** All services, with a search field and chips for their groups. */
export function ServiceList({ onOpen }: { onOpen: (path: string) => void }) {
  // The width sets the number of columns: 2 below 650, 3 from 650 to below 900, and 4 from 900 on.
  // The hook renders the list again when the window changes, for example on rotation.
  const { width } = useWindowDimensions();
  const [text, setText] = useState('');
  const [group, setGroup] = useState<HubGroup>('all');
  // Worked out on each render and not kept in state, so it can't fall behind the text or the chip.
  // The heading counts nativeServices instead and keeps the full number during a search.
  const services = matchingServices(text, group);
  return (
    <Box style={styles.column}>
      <Box>
        <Text size={13} weight="bold" color={colors.ok}>
          اختر ما تحتاجه
        </Text>
        <Box style={[ui.between, styles.heading]}>
          <Text accessibilityRole="header" weight="bold" size={20}>
            دليل خدمات تافريو
          </Text>
          <Text size={13} color={colors.ink2}>{`${nativeServices.length} خدمة وأداة`}</Text>
        </Box>
      </Box>
      <Box style={styles.search}>
        <Text weight="medium">ابحث في خدمات تافريو</Text>
        <SearchField
          value={text}
          onChange={setText}
          label="ابحث في خدمات تافريو"
          placeholder="تبحث عن معاينة، نقل، سيرة ذاتية…"
        />
      </Box>
      <Choices oneLine toEdges value={group} items={GROUPS} onChange={setGroup} />
      {services.length ? (
        <>
          <Text size={13} color={colors.ink2}>
            {counted(services.length, 'نتيجة')}
          </Text>
          <Grid columns={width >= 900 ? 4 : width >= 650 ? 3 : 2}>
            {services.map((service) => (
              <ServiceCard
                key={service.path}
                service={service}
                onPress={() => onOpen(service.path)}
              />
            ))}
          </Grid>
        </>
      ) : (
        <Empty
          glyph={SearchX}
          title="لم نجد خدمة بهذه الاختيارات"
          message="جرّب كلمة أبسط أو اعرض كل الخدمات."
          action={
            <Button
              title="عرض كل الخدمات"
              onPress={() => {
                // Both values must go back. After a search for 'checklist' under the work chip,
                // resetting only one would leave the other still narrowing the list.
                setText('');
                setGroup('all');
              }}
            />
          }
        />
      )}
    </Box>
  );
}

function ServiceCard({ service, onPress }: { service: NativeService; onPress: () => void }) {
  // `group` can't be 'all' on a service, so the label at the bottom of the card names its own
  // group.
  const { title, detail, Icon, group, fresh } = service;
  return (
    <Tap accessibilityLabel={title} onPress={onPress} style={styles.card}>
      <Box style={ui.between}>
        <IconTile Icon={Icon} size={42} />
        {fresh ? <Pill label="جديد" tone="mint" /> : null}
      </Box>
      <Text weight="bold" size={15}>
        {title}
      </Text>
      <Text size={12} color={colors.ink2} style={styles.detail}>
        {detail}
      </Text>
      <Text size={12} weight="medium" color={colors.ok}>
        {HUB_GROUPS[group]}
      </Text>
    </Tap>
  );
}

const GROUPS = choicesOf(HUB_GROUPS);

/**
 * `detail` grows into spare height, so in a card taller than its content the group label stays at
 * the bottom. `...card` comes first so that the values after it win over the shared ones.
 */
const styles = {
  column: { gap: 14 },
  heading: { flexWrap: 'wrap' },
  search: { gap: 6 },
  card: { ...card, flexGrow: 1, gap: 6, padding: 12 },
  detail: { flexGrow: 1 },
} as const;
