import { createDeepEqualSelector, createRecordReader, selectInstitution } from '@/library';

/** An entry of the institution's menu. */
export interface TransferMenuOption {
  type: string;
  /** Of the embedded application that the entry opens. */
  client_id?: string;
}

interface TransferMenu {
  options: TransferMenuOption[];
}

const DEFAULT_MENU: TransferMenu = {
  options: ['funds', 'bill_pay', 'p2p', 'wires', 'zelle', 'loan', 'ach_payments'].map((type) => ({ type })),
};

const readMenu = createRecordReader<TransferMenu>({
  options: [createRecordReader<TransferMenuOption>({ type: 'text', 'client_id?': 'id' })],
});

function readMenuOrDefault(menu: unknown): TransferMenu {
  try {
    return readMenu(menu);
  } catch {
    return DEFAULT_MENU;
  }
}

/** What the institution offers under "How do you want to send money?", in its order. */
export const selectBankingTransferMenu = createDeepEqualSelector(
  [(state: Parameters<typeof selectInstitution>[0]) => selectInstitution(state)?.banking_menus],
  (menus): TransferMenu => (menus?.transfer ? readMenuOrDefault(menus.transfer) : DEFAULT_MENU),
);
