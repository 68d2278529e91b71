import { PublishQuality } from '../quality/PublishQuality';
import { visibleFields, type StepProps } from './setting';

export function ReviewStep({ form, setting }: StepProps) {
  return (
    <PublishQuality
      title={form.title}
      body={form.body}
      price={form.price}
      free={form.options.free}
      images={form.kept.length + form.images.length}
      attrs={form.attrs}
      fields={visibleFields(form, setting)}
      sub={form.sub}
      phone={form.phone}
      exclude={setting.edited?.id}
    />
  );
}
