import { Comms } from '@/core/accountApi';
import { pickDocument } from '@/core/privateFiles';
import type { LocalFile } from '@/core/requests';
import type { TenantApplication } from '@/core/wire/rentals';
import { Button } from '@/kit/controls/Button';

import type { RentalAction } from './ApplicationCard';
import { rentalSteps, takesDocuments } from './steps';

interface TenantActionsProps {
  application: TenantApplication;
  action: RentalAction;
}

/** Buttons that add a document, or withdraw the application. */
export function TenantActions({ application, action }: TenantActionsProps) {
  const { id } = application;
  const attachKey = `attach ${id}`;

  async function attach() {
    // A list, because TypeScript doesn't see that a callback assigns a variable.
    const pickedFiles: LocalFile[] = [];
    await action.run(attachKey, async () => {
      const file = await pickDocument();
      if (file) pickedFiles.push(file);
    });
    const [file] = pickedFiles;
    // The user has closed the picker, so there is nothing to report.
    if (!file) return;
    await action.runAndReload(attachKey, () => Comms.rentalFile(id, file), 'أُرفق المستند.');
  }

  return (
    <>
      {takesDocuments(application) ? (
        <Button
          outline
          title="إرفاق مستند (PDF أو صورة)"
          busy={action.busyWith(attachKey)}
          onPress={() => void attach()}
        />
      ) : null}
      {rentalSteps(application, 'tenant').map(({ label, to }) => (
        <Button
          key={to}
          title={label}
          outline
          busy={action.busyWith(`${id} ${to}`)}
          onPress={() =>
            void action.runAndReload(`${id} ${to}`, () =>
              Comms.rentalAction({ action: 'withdraw', id }),
            )
          }
        />
      ))}
    </>
  );
}
