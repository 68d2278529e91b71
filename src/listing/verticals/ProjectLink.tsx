import { useState } from 'react';

import { vtGet, vtPost } from '@/core/topics';
import { readLinkedProject, readProjects, type DeveloperProject } from '@/core/wire/propertyTools';
import { Button } from '@/kit/Button';
import { Picker } from '@/kit/Picker';
import { Section } from '@/kit/Section';
import { Feedback } from '@/kit/states';
import { useAction } from '@/kit/useAction';
import { serial } from '@/lib/serial';

interface ProjectLinkProps {
  listing: number;
  project: DeveloperProject | null;
  onChange: (project: DeveloperProject | null) => void;
}

/** An owner tells which development a unit belongs to. */
export function ProjectLink({ listing, project, onChange }: ProjectLinkProps) {
  const [directory, setDirectory] = useState<DeveloperProject[]>();
  const { run, busy, error } = useAction();
  const [queue] = useState(serial);

  const load = async () => setDirectory(readProjects(await vtGet('property-tools', 'projects')));

  /** One after the other: the last choice is what stays. */
  const link = (chosen: number | null) =>
    queue(async () => {
      const reply = await vtPost('property-tools', 'project.link', { listing, project: chosen });
      onChange(readLinkedProject(reply).project);
    });

  return (
    <Section title="ربط الوحدة بمشروع">
      {directory ? (
        <Picker
          label="المشروع"
          value={project?.id ?? null}
          items={[
            { value: null, label: 'بدون مشروع' },
            ...directory.map(({ id, name, developer }) => ({
              value: id,
              label: `${name} — ${developer}`,
            })),
          ]}
          onChange={(chosen) => void run(`link ${chosen}`, () => link(chosen))}
        />
      ) : (
        <Button outline title="اختيار مشروع من الدليل" busy={busy} onPress={() => void run(load)} />
      )}
      <Feedback error={error} />
    </Section>
  );
}
