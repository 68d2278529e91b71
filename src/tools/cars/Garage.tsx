/*
 * Loads the signed-in user's cars and lets them add, remove and choose one. Each change posts to
 * the server and puts the returned list in place of the old one, from which the chosen car is
 * worked out again on every render. That car's id then goes into the parts search, which keeps its
 * own results.
 */
import { useState } from 'react';

import { numIn } from '@/core/amounts';
import { vtGet, vtPost } from '@/core/topics';
import { readGarage, readPartsResult, type GarageCar, type PartsResult } from '@/core/wire/autos';
import type { Id } from '@/core/wire/id';
import { Button } from '@/kit/controls/Button';
import { AuthGate, Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { Field } from '@/kit/forms/Field';
import { FormResult } from '@/kit/forms/FormResult';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { AddCar, BLANK_CAR } from './AddCar';
import { CarCard } from './CarCard';
import { PartsList } from './PartsList';

/**
 * With this many cars the button that opens the form is hidden.
 */
const MAX_CARS = 10;

/** The user's saved cars, and a search for parts that fit the chosen one. */
export const Garage = () => (
  <AuthGate>
    <OwnGarage />
  </AuthGate>
);

function OwnGarage() {
  const garage = useResource(async () => readGarage(await vtGet('autos', 'garage')));
  const [chosenId, setChosenId] = useState<Id | null>(null);
  const [adding, setAdding] = useState(false);
  // Kept here, so that typed text survives when the form closes or another car is selected.
  const [newCar, setNewCar] = useState(BLANK_CAR);
  const [partName, setPartName] = useState('');
  // Adding and removing share this action, so one `Feedback` shows the errors of both. The key, a
  // car's id or `add`, tells which card is busy.
  const { run, busy, busyWith, error } = useAction();

  // The reply is the whole garage, so no second request is needed. If the post fails, the old list
  // stays. The cars are also returned, so that adding can find the new one.
  const change = async (action: string, fields: object) => {
    const cars = readGarage(await vtPost('autos', action, fields));
    garage.setData(cars);
    return cars;
  };

  return (
    <>
      <Text size={13} color={colors.ink2}>
        احفظ سياراتك لتجد قطع الغيار المتوافقة معها. «توافق مؤكد» حدده البائع من القائمة المنظّمة.
      </Text>
      <Loaded of={garage}>
        {(cars) => {
          // `chosenId` may be null or belong to a removed car; then the first car counts. With
          // cars A, B and C and B chosen, removing B selects A. An empty garage gives undefined,
          // which hides the parts search.
          const chosenCar = cars.find(({ id }) => id === chosenId) ?? cars[0];
          return (
            <>
              {cars.map((car) => (
                <CarCard
                  key={car.id}
                  car={car}
                  chosen={car === chosenCar}
                  busy={busyWith(car.id)}
                  onChoose={() => setChosenId(car.id)}
                  onRemove={() => void run(car.id, () => change('garage.remove', { id: car.id }))}
                />
              ))}
              {adding ? (
                <AddCar
                  car={newCar}
                  busy={busy}
                  onChange={setNewCar}
                  onCancel={() => setAdding(false)}
                  onSave={() =>
                    void run('add', async () => {
                      const fields = { ...newCar, year: numIn(newCar.year) };
                      // If this fails, the steps below don't run: the form stays open with
                      // everything that was typed.
                      const next = await change('garage.add', fields);
                      // Selects the new car, which relies on the server listing it last.
                      setChosenId(next.at(-1)?.id ?? null);
                      setAdding(false);
                      setNewCar(BLANK_CAR);
                    })
                  }
                />
              ) : null}
              {!adding && cars.length < MAX_CARS ? (
                <Button outline title="أضف سيارة إلى جراجي" onPress={() => setAdding(true)} />
              ) : null}
              <Feedback error={error} />
              {/* The key clears the parts that were found for the previous car. */}
              {chosenCar ? (
                <PartsFor
                  key={chosenCar.id}
                  car={chosenCar}
                  partName={partName}
                  onType={setPartName}
                />
              ) : null}
            </>
          );
        }}
      </Loaded>
    </>
  );
}

interface PartsForProps {
  car: GarageCar;
  partName: string;
  onType: (partName: string) => void;
}

/**
 * The part's name lives in the parent and the results live here. Choosing another car remounts
 * this component, which drops the results but keeps the name for the next search.
 */
function PartsFor({ car, partName, onType }: PartsForProps) {
  const [parts, setParts] = useState<PartsResult | null>(null);
  const { run, busy, error } = useAction();
  // The name may be empty, since the field is optional; the car's id is sent in any case.
  const search = () =>
    run(async () =>
      setParts(readPartsResult(await vtGet('autos', 'parts', { vehicle: car.id, q: partName }))),
    );
  return (
    <>
      <Field
        label="اسم القطعة (اختياري: تيل فرامل، فلتر زيت…)"
        maxLength={80}
        value={partName}
        onChangeText={onType}
      />
      <Button title="ابحث عن قطع تناسب سيارتي" busy={busy} onPress={() => void search()} />
      <Feedback error={error} />
      <FormResult result={parts}>{parts ? <PartsList parts={parts} /> : null}</FormResult>
    </>
  );
}
