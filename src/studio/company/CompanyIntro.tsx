/*
 * Introduces a company with its images, name and the texts it has filled in, and says when it is
 * on holiday.
 */
import type { StudioStore } from '@/core/wire/studio/companies';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { useStudio } from '../studio';
import { BrandImages } from './BrandImages';

/**
 * Only the fields shown here are required, so a staff member's StudioCompany fits as well as a
 * public StudioStore.
 */
type Company = Pick<
  StudioStore,
  'name' | 'description' | 'hours' | 'returns' | 'holidayUntil' | 'logo' | 'cover'
>;

/** The images, name, description and hours of a company, as its staff and everybody else see them. */
export function CompanyIntro({ of }: { of: Company }) {
  // The holiday is compared with the time in the loaded state, not the device's clock.
  const { state } = useStudio();
  const { name, description, hours, returns, holidayUntil } = of;
  return (
    <>
      <BrandImages {...of} />
      <Text userContent weight="bold" size={20}>
        {name}
      </Text>
      {[description, hours, returns].filter(Boolean).map((text) => (
        <Text key={text} userContent color={colors.ink2}>
          {text}
        </Text>
      ))}
      {holidayUntil > state.now ? <Text>{`في إجازة حتى ${dayText(holidayUntil)}`}</Text> : null}
    </>
  );
}
