import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { base64ToBytes } from '@/platform/base64';
import { MoreButton } from './MoreButton';

/** Older systems write one byte for each character. What isn't UTF-8 comes from one of them. */
function decodeHtml(base64: string): string {
  const bytes = Array.from(base64ToBytes(base64));
  try {
    return decodeURIComponent(bytes.map((byte) => `%${byte.toString(16).padStart(2, '0')}`).join(''));
  } catch {
    return bytes.map((byte) => String.fromCharCode(byte)).join('');
  }
}

/** Leads to the page on which a business tells the bank which checks to pay. */
export function PositivePay() {
  const { t } = useL10n();
  const navigate = useNavigateIfFocused();
  const { fetchHTML, loading } = modules.positivePay.useFetchPositivePayHTML();
  const title = t('more-menu-label-positive-pay', 'Positive Pay');
  const open = () =>
    fetchHTML({
      onData: ({ positive_pay_form }) => {
        navigate('Webview', { title, uriParams: { html: decodeHtml(positive_pay_form) } });
      },
    });
  return <MoreButton title={title} loading={loading} onPress={open} />;
}
