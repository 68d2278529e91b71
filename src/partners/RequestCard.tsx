/*
 * The card of one service request, used with different contents: the caller passes the buttons as
 * children and, if wanted, the customer's answers as `details`. The card itself shows the status,
 * the listing, the partner, the result and a button for each attached file. `Result` draws the
 * report and leaves out the lines for which there is no value.
 */
import FileText from 'lucide-react-native/icons/file-text';
import type { ReactNode } from 'react';

import { openPrivateFile } from '@/core/privateFiles';
import type { PartnerServiceRequest } from '@/core/wire/partnerServices';
import { Pill } from '@/kit/content/Pill';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import type { useActionWithReload } from '@/kit/data/useActionWithReload';
import { momentText, num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';
import { fileTitle } from '@/locale/fileTitle';

import { checksText, statusTone } from './model';
import { hasBattery } from './steps';

interface RequestCardProps {
  request: PartnerServiceRequest;
  action: ReturnType<typeof useActionWithReload>;
  /** The customer's answers, which the partner sees. */
  details?: ReactNode;
  /** Buttons for the request. */
  children: ReactNode;
}

/** An inspection, with its status and result. */
export function RequestCard({ request, action, details, children }: RequestCardProps) {
  const { label, status, statusLabel, listing_title, partner, files } = request;
  // Files open with `action.run` and not `runAndReload`, because opening one changes nothing on
  // the server. The file's URI is the busy key, so only the button of that file shows as busy.
  return (
    <Section>
      <Box style={ui.between}>
        <Text weight="bold" size={16} style={styles.grow}>
          {label}
        </Text>
        <Pill label={statusLabel} tone={statusTone(status)} />
      </Box>
      {details}
      {listing_title ? <Text>{`الإعلان: ${asWritten(listing_title)}`}</Text> : null}
      {partner ? <Text color={colors.ink2}>{`الشريك: ${asWritten(partner)}`}</Text> : null}
      <Result request={request} />
      {files.map((file) => (
        <ActionButton
          key={file.id}
          kind="outline"
          icon={FileText}
          title={`فتح: ${fileTitle(file.name)}`}
          busy={action.busyWith(file.uri)}
          onPress={() => void action.run(file.uri, () => openPrivateFile(file))}
        />
      ))}
      {children}
    </Section>
  );
}

function Result({ request }: Pick<RequestCardProps, 'request'>) {
  const { result, outcomeLabel, partner, kind } = request;
  // There is no result until the partner has reported one.
  if (!result) return null;
  const { summary, at, by, battery, odometer, reportNo } = result;
  // An empty string if the report has no checks, which hides the line below.
  const checks = checksText(result);
  // The partner's name comes first. Without one, the author is named by role: the reviewer if `by`
  // is 'admin', otherwise the inspector.
  const author = partner || (by === 'admin' ? 'مسؤول المراجعة' : 'الفاحص');
  const time = momentText(at);
  // Battery and odometer are compared with null, so that a reading of 0 is still shown. A missing
  // battery value is mentioned only for kinds that include a battery test: a functional test says
  // that the capacity wasn't tested, while a car inspection says nothing.
  return (
    <Box style={styles.result}>
      <Text weight="bold">{`النتيجة: ${outcomeLabel}`}</Text>
      {summary ? (
        <Text userContent selectable>
          {summary}
        </Text>
      ) : null}
      {checks ? (
        <Text userContent size={13} color={colors.ink2}>
          {checks}
        </Text>
      ) : null}
      {battery !== null ? (
        <Text>{`صحة البطارية: ${battery}%`}</Text>
      ) : hasBattery(kind) ? (
        <Text>سعة البطارية لم تُختبر.</Text>
      ) : null}
      {odometer !== null ? <Text>{`قراءة العداد: ${num(odometer)} كم`}</Text> : null}
      {time ? (
        <Text size={13} color={colors.ink2}>{`حرر التقرير ${author} في ${time}`}</Text>
      ) : null}
      {reportNo ? (
        <Text selectable size={13} color={colors.ink2}>
          {`رقم التقرير: ${reportNo}`}
        </Text>
      ) : null}
    </Box>
  );
}

const styles = { grow: { flex: 1 }, result: { gap: 6 } } as const;
