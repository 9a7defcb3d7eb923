/*
 * Renders the amount field, a link to the limits, and a selector each for the source and the
 * destination account. The container hook supplies the form behind these fields, and the preset
 * hook writes the accounts from the route's parameters into the transfer form. Continue runs the
 * container's `proceed`, which submits the form and only moves on to the details if the balance
 * limit check passes.
 */
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { Header } from '@/ui/money/Header';
import { SelectAmount } from '@/ui/money/SelectAmount';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { SelectTransferDestinationAccount, SelectTransferSourceAccount } from '@/ui/selectors';
import { LimitsAndDisclosuresLink } from '../../limits/LimitsAndDisclosuresLink';
import { TOTAL_STEPS } from '../totalSteps';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { useAccountSelectContainer } from './useAccountSelectContainer';
import { usePresetAccounts } from './usePresetAccounts';

/**
 * Merges the screen into the route map, which gives `route.params` its type. The parameters may be
 * missing altogether, which `usePresetAccounts` covers with an empty object as its default.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    TransferFundsHome: { fromAccount?: { id: string }; toAccount?: { id: string } } | undefined;
  }
}

/** First step of a transfer. */
export function AccountSelect({ route }: ScreenProps<'TransferFundsHome'>) {
  const texts = useTransferFundsTranslations();
  const { form, proceed } = useAccountSelectContainer(texts.errorNsfLimits);
  usePresetAccounts(route.params);
  // Each selector is passed the value of the other one, so a change on either side reaches both.
  const { fromAccount, toAccount } = form.values;
  return (
    <FormScreen footer={<Button label={texts.labelContinue} onPress={proceed} />}>
      <Header title={texts.headerTransferDetails} step={1} maxSteps={TOTAL_STEPS} />
      <SelectAmount {...formAdapters.amountInput(form, 'amount')} />
      <LimitsAndDisclosuresLink limitGroup="transfer" style={styles.link} />
      <ItemSeparator />
      <Subheading text={texts.labelAccounts} />
      <SelectTransferSourceAccount
        selectorType="floatingLabel"
        label={texts.labelFrom}
        destinationAccountId={toAccount}
        {...formAdapters.select(form, 'fromAccount')}
      />
      <SelectTransferDestinationAccount
        selectorType="floatingLabel"
        label={texts.labelTo}
        sourceAccountId={fromAccount}
        {...formAdapters.select(form, 'toAccount')}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginTop: 4, marginBottom: 12 } });
