import { use, useState } from 'react';

import type { AdminButton, AdminElement, AdminForm } from '@/core/wire/staffPage';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { Btn } from './Btn';
import { AdminContext, BusyForms } from './context';
import { DANGER_LINE, frame } from './looks';
import type { HolderProps } from './node';
import { SearchBar } from './SearchBar';

/** A form: a search bar, a single button, or a block of fields that a button may open. */
export function FormBlock({ n, inCard = false, Node }: HolderProps<AdminForm>) {
  const [open, setOpen] = useState(false);
  const busy = use(BusyForms);
  const { trigger } = n;
  const { body, buttons } = parted(n.c);
  const inputs = inputsIn(body);
  const [input] = inputs;
  const [button] = buttons;

  const isSearchBar =
    n.method === 'get' &&
    inputs.length === 1 &&
    input?.t === 'in' &&
    !input.multi &&
    buttons.length <= 1 &&
    body.every((one) => one === input || one.t === 'h' || one.t === 'p');
  if (isSearchBar) return <SearchBar n={n} box={input} btn={button} />;

  const hasOnlyNotes = body.every((one) => one.t === 'p' && one.m);
  if (button && buttons.length === 1 && hasOnlyNotes && !trigger) {
    return (
      <Box style={styles.row}>
        <FormButton n={button} form={n.id} small />
      </Box>
    );
  }
  if (trigger && !open) {
    const tone = trigger.tone === 'danger' ? 'dangerLine' : trigger.tone;
    return (
      <Box style={styles.row}>
        <Btn small x={trigger.x} tone={tone} onPress={() => setOpen(true)} />
      </Box>
    );
  }
  return (
    <Box
      style={[
        trigger || !inCard ? frame(inCard) : styles.bare,
        trigger && styles.opened,
        trigger && { borderColor: trigger.tone === 'danger' ? DANGER_LINE : colors.line },
      ]}
    >
      {n.title ? (
        <Text weight="bold" size={16}>
          {n.title}
        </Text>
      ) : null}
      <Locked while={busy(n.id)}>
        {body.map((one, at) => (
          <Node key={at} n={one} form={n.id} inCard />
        ))}
      </Locked>
      <Box style={styles.row}>
        {buttons.map((one, at) => (
          <FormButton
            key={at}
            n={one}
            form={n.id}
            tone={one.tone || buttons.length > 1 ? undefined : 'primary'}
          />
        ))}
        {button ? null : <PlainSubmit n={n} />}
        {trigger ? <Btn x="إلغاء" onPress={() => setOpen(false)} /> : null}
      </Box>
    </Box>
  );
}

interface FormButtonProps {
  n: AdminButton;
  /** The id of the form around the button. The button sends another form if `n.form` names it. */
  form: string;
  /** Replaces the button's own tone. */
  tone?: string;
  small?: boolean;
}

/** A button that sends its form. */
export function FormButton({ n, form, tone, small }: FormButtonProps) {
  const { submit } = use(AdminContext);
  const busy = use(BusyForms);
  const own = n.form || form;
  return (
    <Btn
      x={n.x}
      tone={tone ?? n.tone}
      small={small}
      busy={busy(own)}
      disabled={n.disabled}
      onPress={() => submit(own, n)}
    />
  );
}

function PlainSubmit({ n: { id, method } }: { n: AdminForm }) {
  const { submit } = use(AdminContext);
  const busy = use(BusyForms);
  return (
    <Btn
      x={method === 'get' ? say('عرض', 'Show') : 'تنفيذ'}
      tone="primary"
      busy={busy(id)}
      onPress={() => submit(id)}
    />
  );
}

/** Separates a form's buttons from its other elements. Buttons on inner cards stay on their card. */
function parted(c: readonly AdminElement[]): { body: AdminElement[]; buttons: AdminButton[] } {
  const body: AdminElement[] = [];
  const buttons: AdminButton[] = [];
  for (const one of c) {
    if (one.t === 'btn') buttons.push(one);
    else if (one.t === 'box' && one.k !== 'card') {
      const inner = parted(one.c);
      buttons.push(...inner.buttons);
      if (inner.body.length) body.push({ ...one, c: inner.body });
    } else body.push(one);
  }
  return { body, buttons };
}

const INPUTS = ['in', 'sel', 'check', 'file'];

const inputsIn = (c: readonly AdminElement[]): AdminElement[] =>
  c.flatMap((one) => {
    if (one.t === 'box' || one.t === 'details') return inputsIn(one.c);
    return INPUTS.includes(one.t) ? one : [];
  });

const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  bare: { gap: 12 },
  opened: { borderWidth: 1 },
} as const;
