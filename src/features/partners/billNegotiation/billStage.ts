import type { Translate } from '@/l10n';
import { formatUtils } from '@/library';
import type { BillsharkBill } from '@/store/older/records';
import { kebabify } from '@/ui/text/kebabify';

/** Billshark's names for the stages of a running negotiation. */
const UNDER_WAY = ['New', 'Shark Assigned', 'In Progress', 'On Hold'];

const NO_SAVINGS: Record<string, string> = {
  'Bill Unreadable': 'they were not able to read the bills you uploaded',
  'In Existing Promotion - Aging': 'there was already an existing promotion applied to the bill',
  'No Savings - Switch': 'you are already receiving the best rate',
  'Bill Type We Do Not Negotiate': 'the bill you submitted is not a bill that Billshark accepts',
  'Dead Bill - Customer Cancel': 'you asked for the negotiation to be cancelled or took too long to respond',
  Duplicate: 'you already submitted this bill before',
};

/** Returns the kind of status that the member sees. `reason` explains why a negotiation saved nothing. */
export function getStageGroup({ stage }: Pick<BillsharkBill, 'stage'>) {
  const reason = Object.hasOwn(NO_SAVINGS, stage) ? NO_SAVINGS[stage] : undefined;
  if (reason) {
    // The app can't ask the member for better photos yet, so an unreadable bill is reported as unhandled.
    return { kind: 'unsuccessful', reason, isUnhandled: stage === 'Bill Unreadable' } as const;
  }
  switch (stage) {
    case 'Missing Information':
      return { kind: 'question' } as const;
    case 'New Savings - Aging':
      return { kind: 'success' } as const;
    default:
      return { kind: 'underWay', isUnhandled: !UNDER_WAY.includes(stage) } as const;
  }
}

/** Formats a stage in sentence case: "New Savings - Aging" becomes "New savings - aging". */
export function getStageLabel(stage: string, t: Translate): string {
  return t(`billshark-stage-${kebabify(stage)}`, formatUtils.capitalizeFirstLetter(formatUtils.humanize(stage)));
}

export function getNegotiationStart({ negotiation_start_time, modified_date_time }: BillsharkBill): string {
  return negotiation_start_time ?? modified_date_time;
}
