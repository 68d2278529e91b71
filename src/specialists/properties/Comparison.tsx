/*
 * Shows a button with the number of chosen properties, which opens a page with one column per
 * property. The caller owns the choice and passes it in; only whether the page is open is kept
 * here. A column combines the listing's own specs with the costs that the owner declared, looked
 * up by listing id.
 */
import { useState } from 'react';

import { catBySlug } from '@/classifieds/categories';
import { fieldsForSub } from '@/classifieds/specFields';
import { listingSpecs, specText } from '@/classifieds/specTexts';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { HorizontalScroll } from '@/kit/content/HorizontalScroll';
import { Button } from '@/kit/controls/Button';
import { card } from '@/kit/controls/menu';
import { OverPage } from '@/kit/frames/OverPage';
import { Footer, ScreenBody } from '@/kit/frames/Screen';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { currencyOf } from './benchmark';
import { PropertyCosts } from './PropertyCosts';

interface ComparisonProps {
  listings: readonly SpecialistListing[];
  /**
   * Keyed by listing id. A listing may have no entry; its column then says that no costs were
   * declared.
   */
  detailsByListing: ReadonlyMap<number, PropertyUnit>;
}

/** A button at the bottom of the page, which shows the chosen properties next to each other. */
export function Comparison({ listings, detailsByListing }: ComparisonProps) {
  const [open, setOpen] = useState(false);
  // The page is mounted only while it is open, so its columns aren't rendered before the button is
  // pressed.
  return (
    <Footer>
      <Button title={`${TITLE} (${listings.length})`} onPress={() => setOpen(true)} />
      {open ? (
        <OverPage title={TITLE} onClose={() => setOpen(false)}>
          <ScreenBody>
            <HorizontalScroll gap={12}>
              {listings.map((listing) => (
                <ComparedProperty
                  key={listing.id}
                  listing={listing}
                  details={detailsByListing.get(listing.id)}
                />
              ))}
            </HorizontalScroll>
          </ScreenBody>
        </OverPage>
      ) : null}
    </Footer>
  );
}

/**
 * Serves as both the page title and the start of the button's text, which adds the count, as in
 * "(2)".
 */
const TITLE = 'مقارنة العقارات المختارة';

function ComparedProperty({
  listing,
  details,
}: {
  listing: SpecialistListing;
  details: PropertyUnit | undefined;
}) {
  // Area and rooms stay in the summary even when unknown, shown as a dash, whereas a price of 0
  // isn't printed as a number.
  return (
    <Box style={styles.column}>
      <Text userContent weight="bold">
        {listing.title}
      </Text>
      <Text userContent>
        {joined([
          listing.price > 0 && `${num(listing.price)} ${currencyOf(listing)}`,
          `${specValue(listing, 'area')} م²`,
          `الغرف: ${specValue(listing, 'rooms')}`,
          listing.city,
        ])}
      </Text>
      <Box>
        {specsOf(listing).map(({ key, label, value }) => (
          <Text key={key} userContent size={13} color={colors.ink2}>
            {`${translate(label)}: ${translate(value)}`}
          </Text>
        ))}
      </Box>
      <PropertyCosts details={details} />
    </Box>
  );
}

/**
 * `||` rather than `??`, so that an empty text also turns into the dash.
 */
const specValue = ({ attrs }: SpecialistListing, key: string) => specText(attrs?.[key]) || '—';

/**
 * The fields depend on the subcategory, so columns of different kinds of property can list
 * different specs. If the category isn't found, the field list is empty.
 */
const specsOf = ({ attrs = {}, subSlug = '' }: SpecialistListing) =>
  listingSpecs(attrs, fieldsForSub(catBySlug('real-estate')?.attrs ?? [], subSlug));

/**
 * The fixed width keeps the columns equal inside the horizontal scroll. The shared card style
 * comes first, so the values here win over it.
 */
const styles = {
  column: { ...card, width: 262, padding: 16, gap: 8 },
} as const;
