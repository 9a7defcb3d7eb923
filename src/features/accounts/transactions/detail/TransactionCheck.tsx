/*
 * Fetches the photos of a check when it is mounted, and shows bouncing dots until they have
 * arrived. The photos come as base64 text and are drawn side by side from data URIs, without a
 * file.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useFetchCheckImages } from '@/hooks/transactions/transactionRequests';
import { useL10n } from '@/l10n';
import { ScaledImage } from '@/ui/logo/ScaledImage';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { COLUMN_WIDTH } from '@/ui/screens/page';
import { Colors } from '@/ui/theme/Colors';

const MARGIN = 20;
const GAP = 4;

/** Photos of the front and back of a check. Renders nothing if there is no photo of the front. */
export function TransactionCheck({ transactionId }: { transactionId: string }) {
  const { send, images, loading } = useFetchCheckImages();
  const { t } = useL10n();
  // The arrow function hands the result of `send` to React as the effect's cleanup, so `send` must
  // return a function or undefined, not a promise.
  useEffect(() => send(transactionId), [send, transactionId]);
  const column = Math.min(useWindowDimensions().width, COLUMN_WIDTH);
  // Half of the column without the gap, minus one margin. A column of 400 gives (400 - 4) / 2 - 20
  // = 178, and two photos with their gap take up 360, which leaves 20 on either side.
  const width = (column - GAP) / 2 - MARGIN;
  if (!loading && !images.front) {
    return null;
  }
  // A null or undefined image is returned as it is, and React draws nothing for it. A check
  // without a photo of its back therefore shows the front alone, centred by the row.
  const draw = (label: string, image?: string | null) =>
    image && (
      <ScaledImage
        accessible
        accessibilityRole="image"
        accessibilityLabel={label}
        source={{ uri: `data:;base64,${image}` }}
        style={{ width }}
      />
    );
  return (
    <View style={styles.row}>
      {loading ? (
        <BouncingDots color={Colors.MEDIUM_GREY} size={45} />
      ) : (
        <>
          {draw(t('transaction-label-check-front', 'Front of the check'), images.front)}
          {draw(t('transaction-label-check-back', 'Back of the check'), images.back)}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-start', gap: GAP, marginTop: 24 },
});
