import { useState, type ComponentType } from 'react';

import { Choices } from '@/kit/controls/Choice';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';

interface ToolSection {
  /** The value of the parameter `section` in the address. */
  value: string;
  label: string;
  Body: ComponentType;
}

/** A screen with one tool per tab. Changing tabs resets the tools. */
export function ToolSections({
  title,
  sections,
}: {
  title: string;
  sections: readonly [ToolSection, ...ToolSection[]];
}) {
  const { section } = useRouteParams('section');
  const [openSection, setOpenSection] = useState(section);
  const { value, Body } = sections.find((section) => section.value === openSection) ?? sections[0];
  return (
    <Screen title={title}>
      <Choices oneLine toEdges value={value} items={sections} onChange={setOpenSection} />
      <Body key={value} />
    </Screen>
  );
}
