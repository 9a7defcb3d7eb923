import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { base64ToBytes } from '@/platform/base64';
import { MoreButton } from './MoreButton';

/** Decodes UTF-8, or Latin-1 if the bytes aren't valid UTF-8. Older banking systems send Latin-1. */
function decodeBase64Html(base64: string): string {
  const bytes = Array.from(base64ToBytes(base64));
  try {
    return decodeURIComponent(bytes.map((byte) => `%${byte.toString(16).padStart(2, '0')}`).join(''));
  } catch {
    return bytes.map((byte) => String.fromCharCode(byte)).join('');
  }
}

/** The entry for Positive Pay, a web page on which a business lists the checks that the bank may pay. */
export function PositivePay() {
  const { t } = useL10n();
  const navigate = useNavigateIfFocused();
  const { fetchHTML, loading } = modules.positivePay.useFetchPositivePayHTML();
  const title = t('more-menu-label-positive-pay', 'Positive Pay');
  const open = () =>
    fetchHTML({
      onData: ({ positive_pay_form }) => {
        navigate('Webview', { title, uriParams: { html: decodeBase64Html(positive_pay_form) } });
      },
    });
  return <MoreButton title={title} loading={loading} onPress={open} />;
}
