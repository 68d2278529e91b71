/*
 * Chooses the list for the current tab and hands it the shared header with the tab bar. The tab
 * isn't kept here: a press calls `goTo`, and the new `page.tab` then selects another list. Every
 * list gets the same props plus `top`, which it places in its own header.
 */
import CalendarCheck from 'lucide-react-native/icons/calendar-check';

import { IntroCard } from '@/kit/content/IntroCard';
import { Choices } from '@/kit/controls/Choice';
import { Box } from '@/kit/look/primitives';
import { counted } from '@/locale/counted';

import type { JourneyTab } from '../page';
import type { JourneyListProps } from './listProps';
import { OfferedServices } from './OfferedServices';
import { OwnServices } from './OwnServices';
import { Requests } from './Requests';

/** Three tabs: available services, the user's requests, and their own listings. */
export function JourneyLists(props: JourneyListProps) {
  const { state, page, goTo } = props;
  const { tab } = page;
  // The capital letter matters: JSX would read a lower-case name as a built-in element.
  const List = LISTS[tab];
  const { unread } = state.journeys;
  const tabs: { value: JourneyTab; label: string }[] = [
    { value: 'discover', label: 'الخدمات المتاحة' },
    { value: 'requests', label: `طلباتي · ${counted(unread, 'تحديث')}` },
    { value: 'manage', label: 'إعلاناتي والخدمات' },
  ];
  return (
    <List
      key={tab}
      {...props}
      top={
        <Box style={styles.top}>
          <IntroCard
            icon={CalendarCheck}
            title="من الطلب إلى التسليم"
            text="متطلبات واضحة، عرض مفصل، موافقة، ومتابعة بين الطرفين."
          />
          <Choices
            oneLine
            toEdges
            value={tab}
            items={tabs}
            onChange={(next) => goTo({ tab: next })}
          />
        </Box>
      }
    />
  );
}

/**
 * Needs an entry for each `JourneyTab`, since the lookup has no fallback.
 */
const LISTS = { discover: OfferedServices, requests: Requests, manage: OwnServices };

const styles = { top: { gap: 14 } } as const;
