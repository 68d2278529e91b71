/*
 * Shows one property as a card: price, price per metre, a comparison with similar listings,
 * availability, declared unit details, the member's own viewing and the action buttons. The
 * benchmark is worked out from all the workspace's listings, while availability and costs come
 * from the owner's details, which may be missing. Parts without data are left out, but
 * availability is always stated.
 */
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { Card } from '@/kit/content/Card';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { openExternal } from '@/kit/frames/links';
import { momentText, num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { OwnViewing } from '../OwnViewing';
import { useSpecialistWorkspace } from '../workspace';
import { areaOf, currencyOf, propertyBenchmark } from './benchmark';
import { isDeclared } from './costs';
import { PropertyActions, type PropertyCardProps } from './PropertyActions';
import { PropertyCosts } from './PropertyCosts';

export function PropertyCard(props: PropertyCardProps) {
  const { listing, details } = props;
  const { state, me } = useSpecialistWorkspace();
  const { id, title, city, price } = listing;
  // An unknown area is 0, which hides the price per metre and so avoids dividing by zero. With a
  // price of 1,500,000 and 120 square metres the line shows 12,500.
  const area = areaOf(listing);
  // Red needs an explicit `false`; missing details mean that availability is unconfirmed, not that
  // the unit is gone. `isDeclared` also narrows the type, so UnitDetails gets details that exist.
  return (
    <Card about={title}>
      <Text userContent weight="bold" size={18}>
        {title}
      </Text>
      <Text userContent weight="medium" color={colors.navy}>
        {joined([city, price > 0 && `${num(price)} ${currencyOf(listing)}`])}
      </Text>
      {area && price ? (
        <Text>{`سعر المتر من الإعلان: ${num(Math.round(price / area))} · المساحة ${num(area)} م²`}</Text>
      ) : null}
      <Benchmark listing={listing} />
      <Text size={13} color={details?.available === false ? colors.red : colors.ink2}>
        {availabilityText(details)}
      </Text>
      {isDeclared(details) ? <UnitDetails details={details} /> : null}
      <OwnViewing state={state} listingId={id} myId={me.id} />
      <PropertyActions {...props} />
    </Card>
  );
}

function Benchmark({ listing }: { listing: SpecialistListing }) {
  const { state } = useSpecialistWorkspace();
  // Compares with all listings, not just those the search shows, and measures their age from the
  // workspace's `now`. The result is null without an area, subcategory or finishing, or with fewer
  // than three similar listings. For 100 square metres, areas from 75 to 125 count.
  const benchmark = propertyBenchmark(listing, state.listings, state.now);
  if (!benchmark) return null;
  // The 180 days and 25% in this text repeat the limits in benchmark.ts, so they must change
  // together.
  return (
    <Box style={styles.box}>
      <Text size={13}>{`وسيط سعر المتر المطلوب لعقارات مماثلة: ${num(benchmark.median)}`}</Text>
      <Text size={12} color={colors.ink2}>
        {`العينة ${counted(benchmark.sample, 'إعلان')} خلال 180 يومًا، في المدينة والفئة والتشطيب نفسيهما ومساحة ضمن 25٪. أسعار عرض وليست صفقات مكتملة.`}
      </Text>
    </Box>
  );
}

function availabilityText(details: PropertyUnit | undefined): string {
  // Tested first, so that a unit marked unavailable isn't shown as confirmed because of an
  // `availableAt` time.
  if (details?.available === false) {
    return 'أبلغ المالك أن الوحدة غير متاحة — هذا ليس توثيقًا رسميًا للوحدة.';
  }
  return details?.availableAt
    ? `أكد المالك التوافر: ${momentText(details.availableAt)} — هذا ليس توثيقًا رسميًا للوحدة.`
    : 'التوافر غير مؤكد بعد — هذا ليس توثيقًا رسميًا للوحدة.';
}

function UnitDetails({ details }: { details: PropertyUnit }) {
  const { project, building, features, floorPlan, tour } = details;
  // The outer check on plan and tour prevents an empty row of buttons when the owner gave neither
  // link.
  return (
    <>
      {project || building ? (
        <Text userContent weight="medium">
          {joined([project, building])}
        </Text>
      ) : null}
      {features ? <Text userContent>{features}</Text> : null}
      <PropertyCosts details={details} />
      {floorPlan || tour ? (
        <SmallButtons>
          {floorPlan ? (
            <SmallButton title="عرض المخطط" onPress={() => openExternal(floorPlan)} />
          ) : null}
          {tour ? (
            <SmallButton title="فتح الجولة المصورة" onPress={() => openExternal(tour)} />
          ) : null}
        </SmallButtons>
      ) : null}
    </>
  );
}

const styles = {
  box: { gap: 2, padding: 12, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;
