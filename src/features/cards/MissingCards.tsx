import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useL10n } from '@/l10n';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { RowLoader } from '@/ui/lists/RowLoader';
import { COLUMN } from '@/ui/screens/page';

/** Stands where a card is missing and loads the cards once. Its children are for when the bank has none either. */
export function MissingCards({ children }: PropsWithChildren) {
  const { t } = useL10n();
  const { send, status } = useRequestCards();
  useEffect(() => send(), [send]);
  if (status === 'success') {
    return children;
  }
  return (
    <View style={styles.padded}>
      {status === 'error' ? (
        <AlertV2
          kind="error"
          text={t('card-controls-error-load', 'We could not load your cards.')}
          linkText={t('card-controls-button-reload', 'Try again')}
          onLinkPress={send}
        />
      ) : (
        <RowLoader count={2} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ padded: { ...COLUMN, paddingHorizontal: 20 } });
