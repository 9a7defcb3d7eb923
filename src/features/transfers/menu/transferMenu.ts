import { createDeepEqualSelector, createRecordReader, selectInstitution } from '@/library';

export interface TransferMenuOption {
  type: string;
  /** The id of the embedded app that the entry opens. */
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

/** Selects the entries under "How do you want to send money?", in the institution's order. */
export const selectBankingTransferMenu = createDeepEqualSelector(
  [(state: Parameters<typeof selectInstitution>[0]) => selectInstitution(state)?.banking_menus],
  (menus): TransferMenu => (menus?.transfer ? readMenuOrDefault(menus.transfer) : DEFAULT_MENU),
);
