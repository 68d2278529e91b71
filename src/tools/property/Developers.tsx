/*
 * Leads from a directory of developers to one developer and on to one project, all within the same
 * screen. Two ids in the state of `Developers` choose the view, with 0 meaning that nothing is
 * open. The cards hand an id up through `onOpen`, and closing a view sets its id back to 0, which
 * uncovers the level beneath it. Each view requests its own data, so the levels share nothing but
 * these ids.
 */
import Building from 'lucide-react-native/icons/building-2';
import { useState } from 'react';

import { egp } from '@/core/amounts';
import { vtGet } from '@/core/topics';
import {
  readDeveloperPage,
  readDevelopers,
  readProjectPage,
  type DeveloperEntry,
  type DeveloperPage,
} from '@/core/wire/propertyMarket';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { placeText } from './placeText';
import { Project } from './Project';

/** The directory of developers, with their projects and the units on offer in them. */
export function Developers() {
  // The parameters only set the initial ids; after that the state is in charge. A missing or
  // non-numeric parameter becomes NaN and then 0: "7" opens 7, while "abc" opens the directory.
  const route = useRouteParams('developer', 'project');
  const [developerId, setDeveloperId] = useState(Number(route.developer) || 0);
  const [projectId, setProjectId] = useState(Number(route.project) || 0);
  // The project has to be checked first, because `developerId` stays set while one of the
  // developer's projects is open. Closing the project therefore returns to that developer. After a
  // link with only a project, `developerId` is 0 and closing leads to the directory.
  if (projectId) return <ProjectById id={projectId} onClose={() => setProjectId(0)} />;
  if (developerId) {
    return (
      <DeveloperById id={developerId} onClose={() => setDeveloperId(0)} onOpen={setProjectId} />
    );
  }
  return <Directory onOpen={setDeveloperId} />;
}

function Directory({ onOpen }: { onOpen: (developerId: number) => void }) {
  // The request depends on no props or state, so no dependencies are passed, unlike in the views
  // that load by id.
  const developers = useResource(async () =>
    readDevelopers(await vtGet('property-tools', 'developers')),
  );
  return (
    <>
      <Text size={13} color={colors.ink2}>
        دليل يديره فريق تافريو: صفحات المطورين ومشروعاتهم والوحدات المعروضة فيها.
      </Text>
      <Loaded of={developers} empty={<Empty glyph={Building} title="لا مطورين في الدليل بعد." />}>
        {(items) =>
          items.map((developer) => (
            <DeveloperCard key={developer.id} developer={developer} onOpen={onOpen} />
          ))
        }
      </Loaded>
    </>
  );
}

interface DeveloperCardProps {
  developer: DeveloperEntry;
  onOpen: (developerId: number) => void;
}

/**
 * `projects` is a number here, the count that is shown on the card. On the page of a developer the
 * same name stands for the list of projects.
 */
function DeveloperCard({ developer: { id, name, projects, demo }, onOpen }: DeveloperCardProps) {
  // The button has the same title on each card, so its accessibility label adds the developer's
  // name. Screen readers, and the tests, tell the buttons apart by it.
  return (
    <Section>
      <Text userContent weight="bold" size={16}>
        {name}
      </Text>
      <Text color={colors.ink2}>{counted(projects, 'مشروع')}</Text>
      {demo ? (
        <Text size={12} color={colors.red}>
          مثال تطوير
        </Text>
      ) : null}
      <Button
        outline
        title="المشروعات"
        accessibilityLabel={`المشروعات: ${name}`}
        onPress={() => onOpen(id)}
      />
    </Section>
  );
}

interface DeveloperByIdProps {
  id: number;
  onClose: () => void;
  /**
   * Receives the id of a project, whereas `onOpen` of the directory receives the id of a
   * developer. Both are plain numbers, so the compiler can't notice a mix-up.
   */
  onOpen: (projectId: number) => void;
}

function DeveloperById({ id, onClose, onOpen }: DeveloperByIdProps) {
  // The request uses `id`, so it is listed as a dependency; otherwise the page could keep showing
  // the data of another developer.
  const page = useResource(
    async () => readDeveloperPage(await vtGet('property-tools', 'developer', { id })),
    [id],
  );
  return (
    <>
      <Button outline title="كل المطورين" onPress={onClose} />
      <Loaded of={page}>
        {({ developer: { name, about, website }, projects }) => (
          <>
            <Section>
              <Text userContent weight="bold" size={18}>
                {name}
              </Text>
              {about ? <Text userContent>{about}</Text> : null}
              {website ? (
                <Text userContent color={colors.navy}>
                  {website}
                </Text>
              ) : null}
            </Section>
            {projects.map((project) => (
              <ProjectCard key={project.id} project={project} onOpen={onOpen} />
            ))}
          </>
        )}
      </Loaded>
    </>
  );
}

interface ProjectCardProps {
  /**
   * Derived from the page's type, so that the card follows any change to the entries of that list.
   */
  project: DeveloperPage['projects'][number];
  onOpen: (projectId: number) => void;
}

function ProjectCard({ project, onOpen }: ProjectCardProps) {
  // A `priceFrom` of 0 stands for no known price and hides the price line. The whole `project` is
  // kept as well, because `placeText` reads its `city` and `gov`.
  const { id, name, listings, priceFrom } = project;
  return (
    <Section>
      <Text userContent weight="bold" size={16}>
        {name}
      </Text>
      <Text color={colors.ink2}>
        {[placeText(project), counted(listings, 'وحدة معروضة')].join(' · ')}
      </Text>
      {priceFrom > 0 ? (
        <Text weight="medium">
          {say(`من ${egp(priceFrom)}`, `From ${translate(egp(priceFrom))}`)}
        </Text>
      ) : null}
      <Button
        outline
        title="تفاصيل المشروع"
        accessibilityLabel={`تفاصيل المشروع: ${name}`}
        onPress={() => onOpen(id)}
      />
    </Section>
  );
}

/**
 * Does the loading for `Project`, which only renders a page that has already been parsed. The
 * button stands outside `Loaded`, so the user can go back while the page is loading or when it has
 * failed.
 */
function ProjectById({ id, onClose }: { id: number; onClose: () => void }) {
  const page = useResource(
    async () => readProjectPage(await vtGet('property-tools', 'project', { id })),
    [id],
  );
  return (
    <>
      <Button outline title="رجوع" accessibilityLabel="رجوع إلى الدليل" onPress={onClose} />
      <Loaded of={page}>{(data) => <Project page={data} />}</Loaded>
    </>
  );
}
