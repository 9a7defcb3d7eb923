import { useSelector } from 'react-redux';
import { type AccountGroup, createDeepEqualSelector } from '@/library';
import { selectGroupedAccounts, selectHiddenAccountIds } from '@/store/selectors/accounts';

/** Group of accounts in the list. `groupType` is in English, and is translated when rendered. */
export interface AccountSection {
  groupType: string;
  data: readonly { id: string }[];
}

type GroupSections = readonly [main: AccountSection[], footer: AccountSection[]];

const HIDDEN = 'Hidden';
const FOOTER_GROUPS = ['CDs', HIDDEN];

export function isHiddenGroup({ groupType }: AccountSection): boolean {
  return groupType === HIDDEN;
}

export function countAccounts(sections: readonly AccountSection[]): number {
  return sections.reduce((count, { data }) => count + data.length, 0);
}

function toSection(groupType: string, accountIds: readonly string[]): AccountSection {
  return { groupType, data: accountIds.map((id) => ({ id })) };
}

/** Separates the main groups from those at the end of the list (CDs and hidden accounts), which are collapsible. */
export function prepareSections(
  groups: readonly Pick<AccountGroup, 'title' | 'accountIds'>[],
  hiddenIds: readonly string[],
): GroupSections {
  const sections = groups.map(({ title, accountIds }) => toSection(title, accountIds));
  if (hiddenIds.length > 0) {
    sections.push(toSection(HIDDEN, hiddenIds));
  }
  const isFooter = ({ groupType }: AccountSection) => FOOTER_GROUPS.includes(groupType);
  return [sections.filter((section) => !isFooter(section)), sections.filter(isFooter)];
}

const selectAccountSections = createDeepEqualSelector([selectGroupedAccounts], (groups) =>
  groups.map(({ title, accountIds }) => ({ title, accountIds })),
);

/** Contains only ids, so that a new balance doesn't re-render the whole list. */
const selectSections = createDeepEqualSelector([selectAccountSections, selectHiddenAccountIds], prepareSections);

export function useGroupSections(): GroupSections {
  return useSelector(selectSections);
}
