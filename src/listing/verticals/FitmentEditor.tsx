/*
 * Edits the list of cars that a part fits. `items` holds the listed cars and `entry` the one being
 * typed; adding moves the entry into the list, and nothing is sent until save. Saving sends the
 * whole list together with an unfinished entry, and passes the list from the server's reply to the
 * parent. While it runs, the editor is locked.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';

import { MakeModel } from '@/classifieds/MakeModel';
import { numIn } from '@/core/amounts';
import { vtSet } from '@/core/topics';
import { readFitments, type PartFitment } from '@/core/wire/autos';
import { Button } from '@/kit/controls/Button';
import { IconButton } from '@/kit/controls/IconButton';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { fitmentText } from './model';

interface FitmentEditorProps {
  listingId: number;
  fitments: readonly PartFitment[];
  onSaved: (fitments: PartFitment[]) => void;
}

/** Lets the seller list the cars that a part fits. Changes apply only once they are saved. */
export function FitmentEditor({ listingId, fitments, onSaved }: FitmentEditorProps) {
  // Copied on the first render only, so a later change of `fitments` does not replace the seller's
  // edits.
  const [items, setItems] = useState(fitments);
  const [entry, setEntry] = useState(BLANK);
  const { run, busy, error } = useAction();
  // Includes the car that is still in the fields: many people save without adding it first.
  const allFitments = entry.make ? [...items, fitmentOf(entry)] : items;
  // With two cars listed and a third in the fields, three are sent. `items` and `entry` stay as
  // they are, so saving again after an error sends the same list.
  const save = async () =>
    onSaved(
      readFitments(
        await vtSet('autos', 'fitments.save', { listing: listingId, items: allFitments }),
      ),
    );
  // Takes over the list that already includes the entry, then empties the fields; otherwise the
  // next save would send that car twice.
  function add(): void {
    setItems(allFitments);
    setEntry(BLANK);
  }

  // The same car may be listed twice, so the index is part of the key, and deleting compares the
  // objects rather than their texts. That removes only the pressed row.
  return (
    <Locked while={busy}>
      {items.map((item, index) => (
        <Box key={`${index} ${fitmentText(item)}`} style={ui.between}>
          <Text userContent size={15} style={styles.name}>
            {fitmentText(item, '')}
          </Text>
          <IconButton
            of={Trash}
            label="حذف"
            size={20}
            color={colors.red}
            onPress={() => setItems((items) => items.filter((fitment) => fitment !== item))}
          />
        </Box>
      ))}
      <NewFitment
        entry={entry}
        onChange={(change) => setEntry((entry) => ({ ...entry, ...change }))}
        onAdd={add}
      />
      <Button title="حفظ التوافق" busy={busy} onPress={() => void run(save)} />
      <Feedback error={error} />
    </Locked>
  );
}

/**
 * Years are kept as text while they are typed. Updates copy this object rather than change it, so
 * it can be used again for each new entry.
 */
const BLANK = { make: '', model: '', from: '', to: '' };

type FitmentEntry = typeof BLANK;

/**
 * Turns the typed years into numbers for the request. An empty `model` stands for all models of
 * the make.
 */
const fitmentOf = ({ make, model, from, to }: FitmentEntry): PartFitment => ({
  make,
  model,
  yearFrom: numIn(from),
  yearTo: numIn(to),
});

interface NewFitmentProps {
  entry: FitmentEntry;
  /**
   * Gets only the changed fields. The editor merges them into the latest entry, so two changes in
   * a row don't undo each other.
   */
  onChange: (change: Partial<FitmentEntry>) => void;
  onAdd: () => void;
}

/**
 * Adding needs a make, the same condition under which the editor counts the entry as a car; model
 * and years are optional.
 */
function NewFitment({ entry: { make, model, from, to }, onChange, onAdd }: NewFitmentProps) {
  return (
    <>
      <MakeModel make={make} model={model} anyModel="كل موديلات الماركة" onChange={onChange} />
      <Box style={styles.years}>
        <Box style={styles.half}>
          <Field
            label="من سنة"
            keyboardType="numeric"
            maxLength={4}
            value={from}
            onChangeText={(next) => onChange({ from: next })}
          />
        </Box>
        <Box style={styles.half}>
          <Field
            label="إلى سنة"
            keyboardType="numeric"
            maxLength={4}
            value={to}
            onChangeText={(next) => onChange({ to: next })}
          />
        </Box>
      </Box>
      <Button outline title="إضافة للقائمة" disabled={!make} onPress={onAdd} />
    </>
  );
}

const styles = {
  name: { flex: 1 },
  years: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
