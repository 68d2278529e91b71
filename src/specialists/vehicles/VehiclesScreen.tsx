/*
 * Lists the cars for sale with their condition reports and lets members book a viewing, edit their
 * own car's report or ask for an inspection. `VehiclesScreen` handles guests, `Cars` loads the
 * document and holds the form, and `CarCard` shows a single car. All cards share that one document
 * and one form: a card builds the form's description and passes it up through `openForm`.
 * Appointments, the listing and professional inspections open on other pages.
 */
import { useRouter } from 'expo-router';
import CarFront from 'lucide-react-native/icons/car-front';

import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import type { LiveDocument } from '@/kit/data/useDocument';
import { useFormOver, type OpenForm } from '@/kit/forms/FormOver';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Footer } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { OwnViewing } from '../OwnViewing';
import { useSpecialists } from '../useSpecialists';
import { CarReport } from './CarReport';
import { conditionForm, viewingForm } from './forms';

/** Lists the cars for sale with their sellers' reports, and books viewings. */
export function VehiclesScreen() {
  // Guests see only the link to the car tools. `Cars` is rendered from the callback that receives
  // the member, which matters because it loads the specialists document, and guests have none.
  const router = useRouter();
  return (
    <MemberScreen
      title="السيارات والفحص والمعاينة"
      scroll={false}
      guestIntro={
        <Button outline title={TOOLS_LINK.label} onPress={() => router.push(TOOLS_LINK.path)} />
      }
    >
      {(me) => <Cars myId={me.id} />}
    </MemberScreen>
  );
}

/**
 * The listings cover more than cars, so they are filtered by category before the list decides
 * whether it is empty.
 */
function Cars({ myId }: { myId: number }) {
  const router = useRouter();
  const specialists = useSpecialists();
  // Held here rather than in a card, so there is one form for the whole list and its element is
  // rendered beside the list, not inside a row.
  const form = useFormOver();
  return (
    <>
      <Loaded of={specialists.document}>
        {(state) => (
          <CardList
            items={state.listings.filter(({ category }) => category === 'cars')}
            keyOf={({ id }) => id}
            header={
              <>
                <Box style={styles.links}>
                  <SmallButtons>
                    <SmallButton
                      opensPage
                      title="مواعيدي وتأكيدات المعاينة"
                      onPress={() => router.push('/specialists?section=appointments')}
                    />
                    <SmallButton
                      opensPage
                      title={TOOLS_LINK.label}
                      onPress={() => router.push(TOOLS_LINK.path)}
                    />
                  </SmallButtons>
                </Box>
                <Text size={13} color={colors.ink2}>
                  تقارير الحالة إقرارات من البائع. طلب الفحص محاكاة، ولا يصدر شهادة أو يؤكد سلامة
                  السيارة.
                </Text>
              </>
            }
            empty={<Empty glyph={CarFront} title="لا سيارات معروضة الآن" />}
          >
            {(car) => (
              <CarCard
                car={car}
                myId={myId}
                state={state}
                specialists={specialists}
                openForm={form.open}
              />
            )}
          </CardList>
        )}
      </Loaded>
      <Footer>{specialists.error ? <Feedback error={specialists.error} /> : null}</Footer>
      {form.element}
    </>
  );
}

/**
 * Shared by the guests' introduction and the list's header, so both lead to the same page under
 * the same label.
 */
const TOOLS_LINK = {
  label: 'أدوات السيارات: أسعار الجديد، دليل المستعمل، القرض، جراجي، رقم القطعة',
  path: '/auto-tools',
} as const;

/**
 * `state` is the document once loaded, so a card needn't deal with a missing one; `specialists` is
 * passed along for its actions and busy state.
 */
interface CarCardProps {
  car: SpecialistListing;
  myId: number;
  state: SpecialistsState;
  specialists: LiveDocument<SpecialistsState>;
  openForm: OpenForm;
}

function CarCard({ car, myId, state, specialists, openForm }: CarCardProps) {
  const router = useRouter();
  const { act, send, busyWith } = specialists;
  const { id, title, city, owner } = car;
  // Undefined until the seller has saved a report. The card then says so and hides the inspection
  // request, and the owner's form is opened without a report to start from.
  const report = state.vehicles.find(({ listing }) => listing === id);
  // Decides whether the chassis number may show and which form is offered: owners edit the report,
  // others book a viewing, so nobody books a viewing of their own car.
  const isOwner = owner === myId;
  // The simulated inspection can be requested by owners and visitors alike, and uses the car's id
  // as its busy key. The professional inspection is offered only for ids above 0, and its id is
  // turned into text because it travels as a route parameter.
  return (
    <Card about={title}>
      <Text userContent weight="bold" size={18}>
        {title}
      </Text>
      <Text color={colors.ink2}>{city}</Text>
      {report ? (
        <CarReport report={report} mine={isOwner} />
      ) : (
        <Text color={colors.ink2}>لم يضف البائع تقرير حالة السيارة بعد.</Text>
      )}
      <OwnViewing state={state} listingId={id} myId={myId} />
      {isOwner ? (
        <Button
          title="تحرير إقرار حالة السيارة"
          onPress={() => openForm(conditionForm(send, car, report))}
        />
      ) : (
        <Button title="حجز معاينة السيارة" onPress={() => openForm(viewingForm(send, car))} />
      )}
      <SmallButtons>
        {report ? (
          <SmallButton
            title="طلب فحص — معاينة"
            busy={busyWith(id)}
            onPress={() => void act('vehicle.request', { listing: id }, { key: id })}
          />
        ) : null}
        <SmallButton
          opensPage
          title="تفاصيل الإعلان"
          onPress={() => router.push(`/listing/${id}`)}
        />
        {id > 0 ? (
          <SmallButton
            opensPage
            title="حجز فحص احترافي بتقرير معتمد"
            onPress={() =>
              router.push({
                pathname: '/partner-services',
                params: { kind: 'car_inspection', listing: String(id), vertical: 'cars' },
              })
            }
          />
        ) : null}
      </SmallButtons>
    </Card>
  );
}

/**
 * Declared after the components that use it, which works because they read it only when they
 * render, after the module has loaded.
 */
const styles = { links: { paddingTop: 12 } } as const;
