import { FormOver, type FormOverProps } from '@/kit/FormOver';

/** A form over the workspace, which stays as it was behind it. */
export const WorkspaceFormPage = (props: Pick<FormOverProps, 'form' | 'onClose'>) => (
  <FormOver {...props} photos={PHOTOS} />
);

/** Fields that hold a picture's address, with the button that fills them. */
const PHOTOS = [
  { key: 'verificationPhoto', label: 'اختيار صورة الجهاز مع الرمز' },
  { key: 'batteryProof', label: 'اختيار صورة دليل البطارية' },
];
