/*
 * Shows one deposit with the photos of its check. The details come from the record in the route,
 * so they appear at once, while the photo URLs are fetched and kept in the state of the screen
 * only. If that request fails, one banner replaces both photos. If a single image fails, only its
 * side shows a banner, but a tap on it fetches the URLs of both sides again.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { createRecordReader, formatUtils, useStoredRequest } from '@/library';
import type { CheckSide } from '@/platform/checkCapture.types';
import { useUncachedImage } from '@/platform/useUncachedImage';
import type { DepositRecord } from '@/store/older/records';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { DetailRow } from '@/ui/money/DetailRow';
import { TimeValue } from '@/ui/money/TimeValue';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useSideLabels } from '../useSideLabels';
import { getStateLabel } from './Deposit';

/**
 * Adds this route to the shared list, which gives `navigate` and `ScreenProps` the type of its
 * parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DepositDetail: { deposit: DepositRecord };
  }
}

/** URLs of the photos. */
interface DepositPhotos {
  /**
   * Either side can be absent from the reply. The screen then says that there is no photo, which
   * is not treated as an error.
   */
  front?: string;
  back?: string;
}

/**
 * The question marks make both fields optional, so a reply with only a front is still valid.
 */
const readReply = createRecordReader<{ deposit: DepositPhotos }>({
  deposit: createRecordReader<DepositPhotos>({ 'front?': 'text', 'back?': 'text' }),
});

/** Fetches the photos once per visit, and never stores them. */
function useDepositPhotos(id: string) {
  // Undefined means that the URLs are not loaded yet, or were dropped by `renew`. An empty object
  // means that the bank has no photos.
  const [photos, setPhotos] = useState<DepositPhotos>();
  const request = useStoredRequest({
    action: (depositId: string) => ({
      url: `deposits/${encodeURIComponent(depositId)}/`,
      options: { method: 'GET', timeoutMilliseconds: 20_000 },
    }),
    onData: (reply) => setPhotos(readReply(reply).deposit),
    onError: (error) => sendFetchError('deposit', error),
  });
  // The first argument tells whether the data is there already. It turns false again when `renew`
  // clears the photos, so there is no separate call to fetch them.
  const { outcome, reload } = useFetchIfMissing(Boolean(photos), request, id);
  // Without photos, `useFetchIfMissing` sends its request again.
  const renew = () => setPhotos(undefined);
  return { photos, hasFailed: outcome === 'failed', reload, renew };
}

export function DepositDetailScreen({ route }: ScreenProps<'DepositDetail'>) {
  const { t } = useL10n();
  const { id, amount, created_at, updated_at, state } = route.params.deposit;
  // `reload` repeats a request that failed, while `renew` replaces URLs that were received but
  // don't load.
  const { photos, hasFailed, reload, renew } = useDepositPhotos(id);
  const errorMessage = t('deposits-error-photos', 'We cannot load the photos of your check. Please tap to try again.');
  return (
    <ScrollView focusable style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.details}>
        <DetailRow pad={false} label={t('rdc-label-amount', 'Amount')} value={formatUtils.currency(amount)} />
        <DetailRow label={t('deposits-label-submitted', 'Submitted')} value={<TimeValue time={created_at} />} />
        <DetailRow label={t('deposits-label-updated', 'Last updated')} value={<TimeValue time={updated_at} />} />
        <DetailRow label={t('deposits-label-status', 'Status')} value={getStateLabel(state, t)} />
      </View>
      {hasFailed ? (
        <ErrorBanner visible message={errorMessage} reload={reload} />
      ) : (
        <>
          <Photo side="front" photos={photos} errorMessage={errorMessage} renew={renew} />
          <Photo side="back" photos={photos} errorMessage={errorMessage} renew={renew} />
        </>
      )}
    </ScrollView>
  );
}

interface PhotoProps {
  side: CheckSide;
  photos?: DepositPhotos;
  errorMessage: string;
  /** Fetches new URLs, because the old ones may have expired. */
  renew(): void;
}

function Photo({ side, photos, errorMessage, renew }: PhotoProps) {
  const { t } = useL10n();
  const { name, photoLabel } = useSideLabels(side);
  // Remembers which reply failed rather than a plain true or false. New URLs come in a new object,
  // so the error disappears by itself after `renew`.
  const [failedPhotos, setFailedPhotos] = useState<DepositPhotos>();
  // Used both by the hook that prepares the image and by the image itself, so a failure at either
  // step shows the same banner.
  const fail = () => setFailedPhotos(photos);
  // Without the first check, both values would be undefined during loading, and the error would
  // show before anything had failed.
  const hasFailed = photos !== undefined && failedPhotos === photos;
  const uri = useUncachedImage(photos?.[side], fail);
  // Only known once the reply is there. With `{ front: 'a' }`, the front shows its image and the
  // back says that there is no photo, but while `photos` is undefined both sides show the dots.
  const isMissing = photos && !photos[side];
  return (
    <View style={styles.side}>
      <TextComponent p1 bold black accessibilityRole="header">
        {name}
      </TextComponent>
      {isMissing && (
        <TextComponent p2 mediumGrey>
          {t('deposits-label-no-photo', 'We have no photo of this side.')}
        </TextComponent>
      )}
      <ErrorBanner visible={hasFailed} message={errorMessage} reload={renew} />
      {uri && !hasFailed && (
        <Image
          accessible
          accessibilityRole="image"
          accessibilityLabel={photoLabel}
          accessibilityIgnoresInvertColors
          resizeMode="contain"
          source={{ uri }}
          onError={fail}
          style={styles.photo}
        />
      )}
      {!uri && !isMissing && !hasFailed && (
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={t('deposits-label-loading-photo', 'Loading')}
          style={styles.photo}
        >
          <BouncingDots size={60} color={Colors.PRIMARY} />
        </View>
      )}
    </View>
  );
}

/**
 * The image and its loading dots share the `photo` style, so the layout stays the same when one
 * replaces the other. Both sides grow to share the height that is left, with at least 220 each.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, flexGrow: 1, padding: 20, gap: 24 },
  details: { padding: 20, borderRadius: 12, backgroundColor: Colors.PRIMARY_5 },
  side: { flexGrow: 1, minHeight: 220, gap: 12 },
  photo: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
