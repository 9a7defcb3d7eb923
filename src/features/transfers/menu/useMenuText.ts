/*
 * Supplies the translated title and description of each payment type, with the English texts as
 * defaults.
 */
import { useL10n } from '@/l10n';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import type { MoneyMovement } from './moneyMovements';

/**
 * Embedded apps are excluded because their name and tagline come from the institution's data.
 */
type NamedMovement = Exclude<MoneyMovement, 'vaf'>;

const TEXTS: Record<NamedMovement, [title: string, subtext: string]> = {
  transfers: ['Transfer', 'Transfer funds to/from an internal or external account'],
  m2m: ['Member to member', 'Send money to a bank member using their account number'],
  billpay: ['Bill pay', 'Pay a bill online or set up future payments'],
  wires: ['Wire', 'Send funds to an individual or company'],
  zelle: ['Zelle', 'Send money to recipients at other financial institutions'],
  'loan-optionality': ['Loan', 'Make a loan payment or one-time principal payment'],
  'loan-by-card': ['Loan', 'Make a loan payment by bank account or debit card'],
  'ach-payments': ['ACH payment', 'Send a standard ACH payment to a recipient'],
};

/** Returns a function for the title and description of a payment type. Embedded apps have their own texts. */
export function useMenuText() {
  const { t } = useL10n();
  return (type: NamedMovement) => {
    // The type is part of the translation keys, so 'wires' reads transfer-menu-title-wires.
    // Renaming a type would lose its translations. The title stays free of noOrphanWords, as
    // useTransferMenu also lowercases it for a toast and logs it.
    const [title, subtext] = TEXTS[type];
    return {
      title: t(`transfer-menu-title-${type}`, title),
      subtext: noOrphanWords(t(`transfer-menu-description-${type}`, subtext)),
    };
  };
}
