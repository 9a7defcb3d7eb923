/*
 * Shows accounts as a titled multiple-choice list and reports every press as a complete new array
 * of accounts. The records become Account objects for their descriptions, their `selected` flags
 * become a selection by id, and a changed selection is written back into new Account objects in
 * the order of `data`. Nothing is kept here, so a press becomes visible only after the parent
 * passes the reported accounts as `data`.
 */
import { View } from 'react-native';
import { Account, type AccountRecord, OPERATION_FOR_ACCESS_LEVEL } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { setInputKind } from '../inputKind';
import { MultipleSelectList } from './MultipleSelectList';

type AccessibleAccount = AccountRecord & { selected?: unknown };

interface AccountAccessListProps {
  /** Access level of the business user, such as "Viewer". */
  accessLevel?: string;
  header: string;
  data?: readonly (AccessibleAccount | Account)[];
  onChange?(accounts: Account[]): void;
}

/** Selects the accounts that a user of a business can view or use. */
export function AccountAccessList({ accessLevel = '', header, data = [], onChange }: AccountAccessListProps) {
  // Checks own keys, because a plain lookup would also find inherited names such as "constructor".
  if (!Object.hasOwn(OPERATION_FOR_ACCESS_LEVEL, accessLevel) || data.length === 0) {
    return null;
  }
  const accounts = data.map((account) => new Account(account));
  return (
    <>
      <View style={sharedStyles.accessManagerFormTitleContainer}>
        <TextComponent
          accessibilityRole="header"
          centered
          style={sharedStyles.accessManagerFormTitle}
        >{` ${header} `}</TextComponent>
      </View>
      <MultipleSelectList
        multiple
        options={accounts.map((account) => ({ key: account.id, title: account.getShortDescription() }))}
        data={Object.fromEntries(accounts.map(({ id, selected }) => [id, selected === true]))}
        onChange={(selection) =>
          onChange?.(data.map((account) => new Account({ ...account, selected: selection[account.id] })))
        }
      />
    </>
  );
}
setInputKind(AccountAccessList, 'list');
