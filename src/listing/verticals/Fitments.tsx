/*
 * Shows the cars that a part fits, checks the viewer's own cars against them, and lets the owner
 * edit the list. Nothing is drawn until the fitments have loaded; the garage is a second, separate
 * request. The editor passes its saved list back, and that list replaces the loaded data, so the
 * lines on screen change without another request.
 */
import { useRouter } from 'expo-router';
import Car from 'lucide-react-native/icons/car';
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { vtGet } from '@/core/topics';
import { readFitments, readGarage } from '@/core/wire/autos';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Button } from '@/kit/controls/Button';
import { useQuietResource } from '@/kit/data/useResource';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { FitmentEditor } from './FitmentEditor';
import { carText, fitmentText, isCompatible } from './model';

/** The cars that a part fits, and whether the viewer's own cars are among them. */
export function Fitments({ listingId, mine }: { listingId: number; mine: boolean }) {
  const router = useRouter();
  const [editing, setEditing] = useState(false);
  // Undefined for the owner as well as for a signed-out viewer, so neither of them causes a garage
  // request. It is also the garage's key, so the garage is loaded once a visitor has signed in.
  const visitorId = useSession(({ user }) => (mine ? undefined : user?.id));
  const { data: fitments, setData } = useQuietResource(
    async () => readFitments(await vtGet('autos', 'fitments', { listing: listingId })),
    [listingId],
  );
  // `null` means that there is no garage to compare, while an empty array means a visitor who has
  // saved no cars. Only the empty array brings up the button for adding one.
  const { data: garage } = useQuietResource(
    async () => (visitorId === undefined ? null : readGarage(await vtGet('autos', 'garage'))),
    [visitorId],
  );
  if (!fitments) return null;

  return (
    <Section title="السيارات المتوافقة (منظّمة)">
      {editing ? (
        <FitmentEditor
          listingId={listingId}
          fitments={fitments}
          onSaved={(savedFitments) => {
            setData(savedFitments);
            setEditing(false);
          }}
        />
      ) : fitments.length ? (
        <Box style={styles.list}>
          {fitments.map((fitment) => (
            <Text key={JSON.stringify(fitment)} userContent size={15}>
              {fitmentText(fitment)}
            </Text>
          ))}
        </Box>
      ) : (
        <Text color={colors.ink2}>لم يحدد البائع التوافق المنظّم؛ راجع الوصف ورقم القطعة.</Text>
      )}
      {garage?.map((car) => {
        // A false result is worded as "not confirmed" rather than "doesn't fit". For example, a
        // 2018 Kia isn't covered by a fitment that starts in 2019.
        const fitsCar = isCompatible(car, fitments);
        const name = carText(car);
        return (
          <Text key={car.id} userContent weight="bold" color={fitsCar ? colors.ok : colors.ink2}>
            {fitsCar
              ? say(`✓ تناسب ${name}`, `✓ Fits ${name}`)
              : say(`✗ غير مؤكدة لـ ${name}`, `✗ Not confirmed for ${name}`)}
          </Text>
        );
      })}
      {garage?.length === 0 ? (
        <ActionButton
          kind="outline"
          title="أضف سيارتك إلى جراجي"
          icon={Car}
          onPress={() => router.push({ pathname: '/auto-tools', params: { section: 'garage' } })}
        />
      ) : null}
      {mine && !editing ? (
        <Button outline title="تحديد السيارات المتوافقة" onPress={() => setEditing(true)} />
      ) : null}
    </Section>
  );
}

const styles = { list: { gap: 4 } } as const;
