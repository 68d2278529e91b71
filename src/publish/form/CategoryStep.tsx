import { CategoryExplorer } from '@/browse/categories/CategoryExplorer';

import type { StepProps } from './formContext';

/** Choosing a category leads straight to the next step. */
export function CategoryStep({ form, context, set, action }: StepProps) {
  return (
    <CategoryExplorer
      publish
      cats={context.meta.cats}
      selected={form.cat}
      onSelect={({ slug }) => void action.run(() => set({ cat: slug, step: 1 }))}
    />
  );
}
