/*
 * Lists the contracts of the workspace, each as a card with a box for every stage. A box combines
 * the stage's status with the member's side of the contract, and `stepsFor` picks the steps to
 * show as buttons from that. A step either goes out at once through `act` or first opens a form
 * that ends in `send`; both ways use 'hub.milestone'.
 */
import Handshake from 'lucide-react-native/icons/handshake';

import { money } from '@/core/amounts';
import type { MilestoneContract } from '@/core/wire/studio/hub';
import { Card } from '@/kit/content/Card';
import { CardList } from '@/kit/content/CardList';
import { StepButtons } from '@/kit/controls/StepButtons';
import { Empty } from '@/kit/data/states';
import { Text } from '@/kit/look/Text';
import { stepsFor } from '@/lib/steps';
import { joined } from '@/locale/joined';

import { TintedBox } from '../../TintedBox';
import { statusText } from '../statuses';
import { useWorkspace } from '../workspace';
import { WorkspaceNote } from '../WorkspaceNote';
import { stageForms } from './forms';
import { MILESTONE_STEPS, sideOf } from './steps';

/** The contracts that come from accepted quotes, with the progress of their stages. */
export function ContractsSection() {
  const { state } = useWorkspace();
  return (
    <CardList
      items={state.hub.contracts}
      keyOf={({ id }) => id}
      header={<WorkspaceNote />}
      empty={<Empty glyph={Handshake} title="تظهر مراحل التسليم بعد قبول عرض سعر." />}
    >
      {(contract) => <ContractCard contract={contract} />}
    </CardList>
  );
}

/**
 * A contract holds just the id of its request, so the title is looked up in the hub and stays
 * blank if no request matches.
 */
function ContractCard({ contract }: { contract: MilestoneContract }) {
  const { state } = useWorkspace();
  const { request, total, currency, stages } = contract;
  return (
    <Card>
      <Text userContent accessibilityRole="header" weight="bold" size={17}>
        {state.hub.requests.find(({ id }) => id === request)?.title}
      </Text>
      <Text>{`${money(total, currency)} — عقد معاينة`}</Text>
      {stages.map((_, index) => (
        <StageBox key={index} contract={contract} index={index} />
      ))}
    </Card>
  );
}

function StageBox({ contract, index }: { contract: MilestoneContract; index: number }) {
  const { myId, act, open, send, busyWith } = useWorkspace();
  const { id, currency } = contract;
  // The index comes from mapping over `contract.stages`, so the entry exists and `!` holds.
  const { title, amount, status, evidence, note } = contract.stages[index]!;
  const steps = stepsFor(MILESTONE_STEPS, status, sideOf(contract, myId), {});
  // The target status is part of the key because a submitted stage has two steps for the client,
  // 'approved' and 'disputed', and each button needs its own busy state.
  const keyOf = (to: string) => `${id} ${index} ${to}`;
  return (
    <TintedBox>
      <Text userContent weight="bold">{`${index + 1}. ${title}`}</Text>
      <Text>{joined([money(amount, currency), statusText(status)])}</Text>
      {evidence ? <Text userContent>{evidence}</Text> : null}
      {note ? <Text userContent>{note}</Text> : null}
      <StepButtons
        steps={steps}
        isBusy={({ to }) => busyWith(keyOf(to))}
        onTake={({ to, asks }) => {
          const step = { id, index, status: to };
          if (!asks) return void act('hub.milestone', step, { key: keyOf(to) });
          // `step` is spread last, so no form value can replace the contract's id, the stage's
          // index or the new status.
          open(
            stageForms[asks](evidence, (values) => send('hub.milestone', { ...values, ...step })),
          );
        }}
      />
    </TintedBox>
  );
}
