/*
 * Lists the providers whose bills can be negotiated and reports the one that the member taps. The
 * rows come straight from the providers prop, in the order given. Only when that list is empty
 * does the outcome of the request matter: the placeholder then receives it together with a retry
 * message, the reload callback and a text for a list that is really empty.
 */
import { StyleSheet } from 'react-native';
import type { Outcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import type { BillsharkProvider } from '@/store/older/records';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface BillsharkProvidersProps {
  providers: readonly BillsharkProvider[];
  /**
   * Has no effect while there are providers to show, so a failed refresh doesn't take away a list
   * that is already known.
   */
  outcome: Outcome;
  reload(): void;
  /**
   * Receives the whole record rather than its id, because later views also need the name of the
   * provider.
   */
  selectProvider(provider: BillsharkProvider): void;
}

export function BillsharkProviders({ providers, outcome, reload, selectProvider }: BillsharkProvidersProps) {
  const { t } = useL10n();
  return (
    <FormScreen title={t('billshark-title-providers', 'Select a Provider')}>
      <TextComponent p1 style={styles.summary}>
        {t(
          'billshark-description-providers',
          'Our partners at Billshark are currently able to negotiate the following bills on your behalf.',
        )}
      </TextComponent>
      {providers.map((provider) => (
        <VTouchableOpacity key={provider.provider_id} onPress={() => selectProvider(provider)} style={styles.row}>
          <TextComponent p1 semiBold black shrink>
            {provider.provider_name}
          </TextComponent>
          <Icon aria-hidden icon="chevron-right" size={20} color={Colors.DARK_GREY} />
        </VTouchableOpacity>
      ))}
      {providers.length === 0 && (
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('billshark-error-providers', 'Providers could not be loaded. Tap to try again.')}
          reload={reload}
        >
          <TextComponent p1 semiBold>
            {t('billshark-label-no-providers', 'There are none at the moment.')}
          </TextComponent>
        </ListPlaceholder>
      )}
    </FormScreen>
  );
}

/**
 * The height of a row is a minimum, not fixed, so a long name that wraps makes the row grow
 * instead of being cut off.
 */
const styles = StyleSheet.create({
  summary: { marginBottom: 12 },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.BORDER_GREY,
  },
});
