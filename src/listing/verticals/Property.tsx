/*
 * Puts together the panels of a property: the documents badge, project card, value estimate and
 * booking button, plus the owner's editing sections. It loads nothing itself. `info` comes from
 * the parent, and the editing sections report the server's reply through `updateInfo`, which
 * changes the badge and the project card along with them.
 */
import { useRouter } from 'expo-router';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Building from 'lucide-react-native/icons/building-2';
import CalendarDays from 'lucide-react-native/icons/calendar-days';

import { SALE_SUBS, STAY_SUBS } from '@/classifieds/verticals';
import type { ListingDetail } from '@/core/wire/listing';
import type { DeveloperProject, ListingToolsInfo } from '@/core/wire/propertyTools';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { IconTile } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { inPounds } from './model';
import { ProjectLink } from './ProjectLink';
import { PropertyDocs } from './PropertyDocs';
import { PropertyValue } from './PropertyValue';

interface PropertyProps {
  listing: ListingDetail;
  info: ListingToolsInfo;
  mine: boolean;
  /** Replaces parts of `info` with the server's reply. */
  updateInfo: (part: Partial<ListingToolsInfo>) => void;
}

/** The reviewed documents, project, estimated value and bookings of a property. */
export function Property({ listing, info, mine, updateInfo }: PropertyProps) {
  const { id, currency } = listing;
  // `stay` decides on the booking button. If it is present and enabled, everyone sees the button;
  // if present but disabled, only the owner does. If it is missing, the owner is offered to turn
  // the calendar on, provided that the subcategory is in `STAY_SUBS`.
  const { sub, docs, project, stay } = info;
  // Both conditions are needed: the estimate and the loan calculator are for properties on sale
  // with a price in pounds. A rental, or a sale priced in dirhams, gets neither.
  const showsEstimate = SALE_SUBS.includes(sub) && inPounds(listing);
  const router = useRouter();
  // Owner and visitor open the same route, and so does the button that turns the calendar on. The
  // currency goes along with the id.
  const openStay = () =>
    router.push({ pathname: '/stay', params: { listing: String(id), currency } });
  return (
    <>
      {docs.verified ? <ReviewedDocuments /> : null}
      {project ? <Project project={project} /> : null}
      {showsEstimate ? <PropertyValue listing={listing} /> : null}
      {stay && (stay.enabled || mine) ? (
        <ActionButton
          kind={mine ? 'outline' : 'primary'}
          title={mine ? 'تقويم الحجز وطلبات الإقامة' : 'التواريخ المتاحة وطلب حجز'}
          icon={CalendarDays}
          onPress={openStay}
        />
      ) : null}
      {!stay && mine && STAY_SUBS.includes(sub) ? (
        <ActionButton
          kind="outline"
          title="فعّل تقويم الحجز"
          icon={CalendarDays}
          onPress={openStay}
        />
      ) : null}
      {mine ? (
        <>
          <PropertyDocs
            listingId={id}
            docs={docs}
            onChange={(next) => updateInfo({ docs: next })}
          />
          <ProjectLink
            listingId={id}
            project={project}
            onChange={(next) => updateInfo({ project: next })}
          />
        </>
      ) : null}
    </>
  );
}

/**
 * Takes no data: the parent draws it only when `docs.verified` is set. The wording tells readers
 * to check for themselves before signing, so the badge isn't presented as a guarantee.
 */
function ReviewedDocuments() {
  return (
    <Box style={styles.reviewed}>
      <Icon of={BadgeCheck} size={24} color={colors.ok} />
      <Box style={styles.words}>
        <Text weight="bold" size={15} color={colors.ok}>
          ✓ مستندات ملكية موثقة
        </Text>
        <Text size={13} color={colors.ink2}>
          راجع فريق تافريو مستندات الملكية التي قدّمها المعلن. تحقق بنفسك قبل أي تعاقد.
        </Text>
      </Box>
    </Box>
  );
}

/**
 * Visible to visitors too. After the owner picks "no project", `project` becomes `null` in the
 * parent's info and the card disappears.
 */
function Project({ project }: { project: DeveloperProject }) {
  const router = useRouter();
  // Both values are needed to open one project: the section of the page and the id, written as a
  // string for the route.
  const params = { section: 'developers', project: String(project.id) };
  return (
    <Section>
      <Box style={styles.project}>
        <IconTile Icon={Building} />
        <Box style={styles.words}>
          <Text weight="bold" size={15}>{`ضمن مشروع: ${project.name}`}</Text>
          <Text size={13} color={colors.ink2}>{`المطور: ${project.developer}`}</Text>
        </Box>
      </Box>
      <ActionButton
        kind="outline"
        title="صفحة المشروع"
        onPress={() => router.push({ pathname: '/property-tools', params })}
      />
    </Section>
  );
}

/**
 * `flex: 1` in `words` gives the text the width left beside the icon, so that long names wrap
 * within the row.
 */
const styles = {
  reviewed: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderRadius: 18,
    backgroundColor: colors.okSoft,
  },
  project: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
} as const;
