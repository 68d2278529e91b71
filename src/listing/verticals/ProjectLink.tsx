/*
 * Links a listing to a project from the directory, or removes the link. The directory is requested
 * only when the owner presses the button, which then gives way to a picker. Each choice is sent
 * through a queue, and the parent gets the project from the reply.
 */
import { useState } from 'react';

import { serialForUser } from '@/core/token';
import { vtGet, vtSet } from '@/core/topics';
import { readLinkedProject, readProjects, type DeveloperProject } from '@/core/wire/propertyTools';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Picker } from '@/kit/controls/Picker';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';

interface ProjectLinkProps {
  listingId: number;
  project: DeveloperProject | null;
  onChange: (project: DeveloperProject | null) => void;
}

/** Lets the owner choose the development that a unit belongs to. */
export function ProjectLink({ listingId, project, onChange }: ProjectLinkProps) {
  // Undefined until loaded. An empty directory still shows the picker, with "no project" as its
  // only item.
  const [directory, setDirectory] = useState<DeveloperProject[]>();
  const { run, busy, error } = useAction();
  // The initializer runs once, so all renders share one queue. A new queue on each render couldn't
  // hold a request back behind the previous one.
  const [queue] = useState(serialForUser);

  const load = async () => setDirectory(readProjects(await vtGet('property-tools', 'projects')));

  /** Sends one request after another, so that the user's last choice is saved last. */
  const link = (projectId: number | null) =>
    queue(async () => {
      // A `null` project removes the link.
      const reply = await vtSet('property-tools', 'project.link', {
        listing: listingId,
        project: projectId,
      });
      // The picker's value comes from the parent, so after a failed request it still shows the
      // previous project.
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
          onChange={(projectId) => void run(`link ${projectId}`, () => link(projectId))}
        />
      ) : (
        <Button outline title="اختيار مشروع من الدليل" busy={busy} onPress={() => void run(load)} />
      )}
      <Feedback error={error} />
    </Section>
  );
}
