/*
 * Shows one rental application as a section: its title and coloured status, a lead, the facts and
 * references, a button for each attached file, and further buttons. The tenant's and the
 * landlord's views both render it and differ in the `title`, `lead` and `children` they pass. The
 * `action` in the props also belongs to the view, so opening a file goes through the same object
 * as changing the application.
 */
import FileText from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';

import { openPrivateFile } from '@/core/privateFiles';
import type { TenantApplication } from '@/core/wire/rentals';
import { Pill } from '@/kit/content/Pill';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import type { useActionWithReload } from '@/kit/data/useActionWithReload';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';
import { entryOf } from '@/lib/collections';
import { asWritten, ltr } from '@/lib/ltr';
import { fileTitle } from '@/locale/fileTitle';
import { translate } from '@/locale/translate';

/**
 * Derived from the hook, so it follows whatever the hook returns. The parts of both views that
 * send requests take it as a prop instead of calling the hook themselves.
 */
export type RentalAction = ReturnType<typeof useActionWithReload>;

interface ApplicationCardProps {
  application: TenantApplication;
  action: RentalAction;
  title: string;
  /** Shown above the details. */
  lead: ReactNode;
  /** Buttons for the application. */
  children: ReactNode;
}

/** A rental application with its documents, as the tenant and the landlord see it. */
export function ApplicationCard(props: ApplicationCardProps) {
  const { application, action, title, lead, children } = props;
  const { status, statusLabel, files } = application;
  // A file's `uri` is the key both for running its action and for its button's busy state, so the
  // two must stay equal. Opening uses `run`, without a reload, because it doesn't change the
  // application.
  return (
    <Section>
      <Box style={[ui.between, styles.head]}>
        <Text userContent weight="bold" size={16} style={styles.title}>
          {title}
        </Text>
        <Pill label={statusLabel} tone={entryOf(TONES, status) ?? 'grey'} />
      </Box>
      {lead}
      <Details application={application} />
      {files.map((file) => (
        <ActionButton
          key={file.id}
          kind="outline"
          icon={FileText}
          title={`مستند: ${fileTitle(file.name)}`}
          busy={action.busyWith(file.uri)}
          onPress={() => void action.run(file.uri, () => openPrivateFile(file))}
        />
      ))}
      {children}
    </Section>
  );
}

/**
 * A status without an entry, such as `withdrawn`, gets the grey of the fallback in the card.
 * Indexing this object directly with "constructor" would find an inherited function instead of
 * undefined, so keep the lookup through `entryOf`.
 */
const TONES: Partial<Record<string, Tone>> = {
  submitted: 'navy',
  shortlisted: 'amber',
  accepted: 'green',
  declined: 'red',
};

function Details({ application }: Pick<ApplicationCardProps, 'application'>) {
  const { details, employmentLabel } = application;
  const { moveIn, occupants, employer, jobTitle, monthlyIncome, duration, pets } = details;
  // The label is translated here, before the tenant's own words are attached to it. An empty
  // employer or job title adds nothing, not even its dash or brackets: label L, employer E and job
  // J give "L — E (J)", and without an employer "L (J)".
  const work = [
    translate(employmentLabel),
    employer && ` — ${asWritten(employer)}`,
    jobTitle && ` (${asWritten(jobTitle)})`,
  ].join('');
  return (
    <Box style={styles.details}>
      <Text userContent>
        {factsText([`الانتقال: ${ltr(moveIn)}`, `المقيمون: ${occupants}`, work])}
      </Text>
      <Text userContent>
        {factsText([
          `الدخل الشهري التقريبي: ${num(monthlyIncome)} ج.م`,
          duration && `مدة الإيجار: ${asWritten(translate(duration))}`,
          pets && 'لديه حيوانات أليفة',
        ])}
      </Text>
      {details.message ? (
        <Text userContent color={colors.ink2}>
          {details.message}
        </Text>
      ) : null}
      {details.references.map(({ name, phone, relation }, index) => (
        <Text key={index}>
          {relation
            ? `مرجع: ${asWritten(name)} (${asWritten(relation)}) — ${ltr(phone)}`
            : `مرجع: ${asWritten(name)} — ${ltr(phone)}`}
        </Text>
      ))}
    </Box>
  );
}

/**
 * A fact that doesn't apply arrives as false or as an empty text, and is dropped before joining,
 * so no separator is left over. With no duration and no pets, the second line is just the income.
 * `String` only satisfies the type, as false is already gone by then.
 */
const factsText = (facts: (string | false)[]) =>
  facts
    .filter((fact) => fact !== false && fact !== '')
    .map((fact) => translate(String(fact)))
    .join(' · ');

const styles = {
  // With a large font the status goes below the title, instead of squeezing it.
  head: { flexWrap: 'wrap' },
  title: { flexGrow: 1, flexBasis: 150 },
  details: { gap: 6 },
} as const;
