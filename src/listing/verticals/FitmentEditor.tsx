import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';

import { MakeModel } from '@/catalog/MakeModel';
import { numIn } from '@/core/amounts';
import { vtSet } from '@/core/topics';
import { readFitments, type PartFitment } from '@/core/wire/autos';
import { Button } from '@/kit/controls/Button';
import { IconButton } from '@/kit/controls/IconButton';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { Box, Rest } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { fitmentText } from './model';

interface FitmentEditorProps {
  listing: number;
  fitments: readonly PartFitment[];
  onSaved: (fitments: PartFitment[]) => void;
}

/** The seller lists the cars a part fits; nothing counts until it is saved. */
export function FitmentEditor({ listing, fitments, onSaved }: FitmentEditorProps) {
  const [items, setItems] = useState(fitments);
  const { run, busy, error } = useAction();
  const save = async () =>
    onSaved(readFitments(await vtSet('autos', 'fitments.save', { listing, items })));

  return (
    <Rest while={busy}>
      {items.map((item, at) => (
        <Box key={`${at} ${fitmentText(item)}`} style={ui.between}>
          <Text userContent size={15} style={styles.name}>
            {fitmentText(item, '')}
          </Text>
          <IconButton
            of={Trash}
            label="حذف"
            size={20}
            color={colors.red}
            onPress={() => setItems(items.filter((other) => other !== item))}
          />
        </Box>
      ))}
      <NewFitment onAdd={(item) => setItems([...items, item])} />
      <Button title="حفظ التوافق" busy={busy} onPress={() => void run(save)} />
      <Feedback error={error} />
    </Rest>
  );
}

const BLANK = { make: '', model: '', from: '', to: '' };

function NewFitment({ onAdd }: { onAdd: (item: PartFitment) => void }) {
  const [{ make, model, from, to }, setTyped] = useState(BLANK);
  const type = (part: Partial<typeof BLANK>) => setTyped((now) => ({ ...now, ...part }));

  function add(): void {
    onAdd({ make, model, yearFrom: numIn(from), yearTo: numIn(to) });
    setTyped(BLANK);
  }

  return (
    <>
      <MakeModel make={make} model={model} anyModel="كل موديلات الماركة" onChange={type} />
      <Box style={styles.years}>
        <Box style={styles.half}>
          <Field
            label="من سنة"
            keyboardType="numeric"
            maxLength={4}
            value={from}
            onChangeText={(next) => type({ from: next })}
          />
        </Box>
        <Box style={styles.half}>
          <Field
            label="إلى سنة"
            keyboardType="numeric"
            maxLength={4}
            value={to}
            onChangeText={(next) => type({ to: next })}
          />
        </Box>
      </Box>
      <Button outline title="إضافة للقائمة" disabled={!make} onPress={add} />
    </>
  );
}

const styles = {
  name: { flex: 1 },
  years: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
