import { Modal } from 'react-native';

import { pickCatalogPhoto } from '@/core/privateFiles';
import { Button } from '@/kit/Button';
import { FormFields } from '@/kit/FormFields';
import { FormPage } from '@/kit/FormPage';
import { useReducedMotion } from '@/kit/motion';
import { Screen } from '@/kit/Screen';
import { OverTabBar } from '@/kit/tabBar';
import { useForm } from '@/kit/useForm';

import type { WorkspaceForm } from './workspace';

/** A form over the workspace, which stays as it was behind it. */
export function WorkspaceFormPage({
  form: { title, fields, record, save },
  onClose,
}: {
  form: WorkspaceForm;
  onClose: () => void;
}) {
  const form = useForm(fields, record);
  const still = useReducedMotion();
  const pick = (key: string) =>
    void form.run(async () => {
      const path = await pickCatalogPhoto();
      if (path) form.set(key, path);
    });
  return (
    <Modal
      animationType={still ? 'none' : 'slide'}
      onRequestClose={onClose}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <OverTabBar value={false}>
        <Screen title={title} scroll={false} onBack={onClose}>
          <FormPage
            form={form}
            action="حفظ ومتابعة"
            save={async (filled) => {
              await save(filled);
              onClose();
            }}
            onCancel={onClose}
          >
            <FormFields form={form} />
            {PHOTOS.filter(({ key }) => fields.some((field) => field.key === key)).map(
              ({ key, label }) => (
                <Button
                  key={key}
                  outline
                  title={label}
                  disabled={form.busy}
                  onPress={() => pick(key)}
                />
              ),
            )}
          </FormPage>
        </Screen>
      </OverTabBar>
    </Modal>
  );
}

/** Fields that hold a picture's address, with the button that fills them. */
const PHOTOS = [
  { key: 'verificationPhoto', label: 'اختيار صورة الجهاز مع الرمز' },
  { key: 'batteryProof', label: 'اختيار صورة دليل البطارية' },
];
