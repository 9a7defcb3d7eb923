/*
 * Lists the prices of both transfer methods on a scrollable page, which
 * `useInstantTransferFeesDrawer` shows in a drawer. The instant price is a sentence built from the
 * fee record, while the standard one is a fixed text.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { modules } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { describeInstantFee } from './describeInstantFee';

export function InstantTransferFees() {
  const texts = useTransferFundsTranslations();
  // The record may be undefined. `describeInstantFee` then returns its sentence for no fee, so
  // this page has no branch of its own for that.
  const fees = modules.transfers.useTransferFees();
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <Price title={texts.headerTransfersDisclosuresInstant} text={describeInstantFee(fees, texts)} />
      <Price title={texts.headerTransfersDisclosuresAch} text={texts.labelNoFee} />
    </ScrollViewWithScrollContext>
  );
}

function Price({ title, text }: { title: string; text: string }) {
  return (
    <View style={styles.price}>
      <TextComponent p1 bold black accessibilityRole="header">
        {title}
      </TextComponent>
      <TextComponent p1 dark>
        {text}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 20, gap: 24 }, price: { gap: 4 } });
