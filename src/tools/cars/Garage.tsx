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
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { Answer } from '@/kit/forms/Answer';
import { AddCar, NEW_CAR } from './AddCar';
import { CarCard } from './CarCard';
import { PartsList } from './PartsList';

const MAX_CARS = 10;

/** The user's saved cars, and a search for parts that fit the chosen one. */
export const Garage = () => (
  <AuthGate>
    <OwnGarage />
  </AuthGate>
);

function OwnGarage() {
  const garage = useResource(async () => readGarage(await vtGet('autos', 'garage')));
  const [chosen, setChosen] = useState<Id | null>(null);
  const [adding, setAdding] = useState(false);
  // Kept here, so that typed text survives when the form closes or another car is selected.
  const [typed, setTyped] = useState(NEW_CAR);
  const [part, setPart] = useState('');
  const { run, busy, busyWith, error } = useAction();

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
          const car = cars.find(({ id }) => id === chosen) ?? cars[0];
          return (
            <>
              {cars.map((one) => (
                <CarCard
                  key={one.id}
                  car={one}
                  chosen={one === car}
                  busy={busyWith(one.id)}
                  onChoose={() => setChosen(one.id)}
                  onRemove={() => void run(one.id, () => change('garage.remove', { id: one.id }))}
                />
              ))}
              {adding ? (
                <AddCar
                  car={typed}
                  busy={busy}
                  onChange={setTyped}
                  onCancel={() => setAdding(false)}
                  onSave={() =>
                    void run('add', async () => {
                      const fields = { ...typed, year: numIn(typed.year) };
                      const next = await change('garage.add', fields);
                      setChosen(next.at(-1)?.id ?? null);
                      setAdding(false);
                      setTyped(NEW_CAR);
                    })
                  }
                />
              ) : null}
              {!adding && cars.length < MAX_CARS ? (
                <Button outline title="أضف سيارة إلى جراجي" onPress={() => setAdding(true)} />
              ) : null}
              <Feedback error={error} />
              {/* The key clears the parts that were found for the previous car. */}
              {car ? <PartsFor key={car.id} car={car} part={part} onType={setPart} /> : null}
            </>
          );
        }}
      </Loaded>
    </>
  );
}

interface PartsForProps {
  car: GarageCar;
  part: string;
  onType: (part: string) => void;
}

function PartsFor({ car, part, onType }: PartsForProps) {
  const [found, setFound] = useState<PartsResult | null>(null);
  const { run, busy, error } = useAction();
  const search = () =>
    run(async () =>
      setFound(readPartsResult(await vtGet('autos', 'parts', { vehicle: car.id, q: part }))),
    );
  return (
    <>
      <Field
        label="اسم القطعة (اختياري: تيل فرامل، فلتر زيت…)"
        maxLength={80}
        value={part}
        onChangeText={onType}
      />
      <Button title="ابحث عن قطع تناسب سيارتي" busy={busy} onPress={() => void search()} />
      <Feedback error={error} />
      <Answer to={found}>{found ? <PartsList parts={found} /> : null}</Answer>
    </>
  );
}
