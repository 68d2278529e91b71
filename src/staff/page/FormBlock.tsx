/*
 * Draws a form in the smallest shape that fits its content. `separateButtons` first splits the
 * buttons from the rest, and `inputsIn` finds the fields, also inside groups. The shapes are then
 * tried in order: search bar, lone button, closed trigger, full block. The buttons call `submit`
 * from the context with the form's id, and `BusyForms` tells by that id whether to lock the
 * fields.
 */
import { use, useState } from 'react';

import type { AdminButton, AdminElement, AdminForm } from '@/core/wire/staffPage';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

import { Btn } from './Btn';
import { AdminContext, BusyForms } from './context';
import { cardStyle, DANGER_LINE } from './looks';
import type { ContainerProps } from './node';
import { SearchBar } from './SearchBar';

/** A form: a search bar, a single button, or a block of fields that a button may open. */
export function FormBlock({ n, inCard = false, Node }: ContainerProps<AdminForm>) {
  // Hooks have to run on each render, so this state comes before the early returns, even for
  // shapes that don't use it.
  const [open, setOpen] = useState(false);
  const busy = use(BusyForms);
  const { trigger } = n;
  const { body, buttons } = separateButtons(n.c);
  const inputs = inputsIn(body);
  const [firstInput] = inputs;
  const [firstButton] = buttons;

  // A search bar has room for one single-line text field and at most one button. The last
  // condition also rules out a field inside a group, because then the body's element is the group
  // and not the field itself.
  const isSearchBar =
    n.method === 'get' &&
    inputs.length === 1 &&
    firstInput?.t === 'in' &&
    !firstInput.multi &&
    buttons.length <= 1 &&
    body.every((element) => element === firstInput || element.t === 'h' || element.t === 'p');
  if (isSearchBar) return <SearchBar n={n} field={firstInput} btn={firstButton} />;

  // An empty body passes as well, so a form with nothing but a button takes the short shape below.
  const hasOnlyNotes = body.every((element) => element.t === 'p' && element.m);
  if (firstButton && buttons.length === 1 && hasOnlyNotes && !trigger) {
    return (
      <Box style={styles.row}>
        <FormButton n={firstButton} form={n.id} small />
      </Box>
    );
  }
  if (trigger && !open) {
    // A dangerous trigger only opens the form, so it gets the outlined look and leaves the full
    // one to the button that acts.
    const tone = trigger.tone === 'danger' ? 'dangerLine' : trigger.tone;
    return (
      <Box style={styles.row}>
        <Btn small x={trigger.x} tone={tone} onPress={() => setOpen(true)} />
      </Box>
    );
  }
  // An opened form gets a frame even within a card, to show what the trigger revealed. The buttons
  // stay outside `Locked`, as they show the busy state themselves. A lone button without a tone
  // becomes 'primary'; with two or more, each keeps its own tone.
  return (
    <Box
      style={[
        trigger || !inCard ? cardStyle(inCard) : styles.bare,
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
        {body.map((element, index) => (
          <Node key={index} n={element} form={n.id} inCard />
        ))}
      </Locked>
      <Box style={styles.row}>
        {buttons.map((button, index) => (
          <FormButton
            key={index}
            n={button}
            form={n.id}
            tone={button.tone || buttons.length > 1 ? undefined : 'primary'}
          />
        ))}
        {firstButton ? null : <PlainSubmit n={n} />}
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
  // The same id is used for the busy state and for sending, so a button outside its form also
  // waits with it.
  const formId = n.form || form;
  return (
    <Btn
      x={n.x}
      tone={tone ?? n.tone}
      small={small}
      busy={busy(formId)}
      disabled={n.disabled}
      onPress={() => submit(formId, n)}
    />
  );
}

/**
 * Gives a form without a button of its own a way to be sent. No button is passed to `submit`, so
 * no button value or tone plays a part.
 */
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
function separateButtons(c: readonly AdminElement[]): {
  body: AdminElement[];
  buttons: AdminButton[];
} {
  const body: AdminElement[] = [];
  const buttons: AdminButton[] = [];
  // Takes buttons out of nested groups too, in their order on the page. A row with a field and a
  // button leaves a row with the field in `body`, and the button goes to `buttons`.
  for (const element of c) {
    if (element.t === 'btn') buttons.push(element);
    else if (element.t === 'box' && element.k !== 'card') {
      const inner = separateButtons(element.c);
      buttons.push(...inner.buttons);
      // The group is copied, because changing `c` in place would alter the page's document. A
      // group that held nothing but buttons is dropped, so it leaves no empty gap.
      if (inner.body.length) body.push({ ...element, c: inner.body });
    } else body.push(element);
  }
  return { body, buttons };
}

/**
 * A file counts as a field, so a text field with a file next to it makes two and is no search bar.
 */
const INPUTS = ['in', 'sel', 'check', 'file'];

/**
 * Looks through groups and collapsible sections at any depth, and returns the fields in page
 * order.
 */
const inputsIn = (c: readonly AdminElement[]): AdminElement[] =>
  c.flatMap((element) => {
    if (element.t === 'box' || element.t === 'details') return inputsIn(element.c);
    return INPUTS.includes(element.t) ? element : [];
  });

const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  bare: { gap: 12 },
  opened: { borderWidth: 1 },
} as const;
