import { Fragment } from 'react';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { useInstitutionAccounts } from '../fields/useInstitutionAccounts';

const PREFIXES: Record<string, string> = { push: 'Notify me', email: 'Email me' };

/** Amounts and keywords stand out. */
function emphasize(description: string) {
  return description.split(' ').map((word, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a word may stand twice, and its place is all that tells them apart
    <Fragment key={index}>
      {index > 0 && ' '}
      {/[$"]/.test(word) ? <TextComponent semiBold>{word}</TextComponent> : word}
    </Fragment>
  ));
}

/** Gives the function that says a custom alert as a sentence. */
export function useRenderAlertTerms() {
  const { t } = useL10n();
  const { describeQuery } = modules.customAlerts.useCustomAlertTerms(useInstitutionAccounts());
  const renderTerms = (alertType: string | undefined, query: string | undefined) => {
    const described = describeQuery(query);
    if (!described.valid) {
      return <TextComponent black>{t('custom-alerts-label-invalid-alert', 'Invalid alert')}</TextComponent>;
    }
    const { terms, description, account } = described;
    return (
      <TextComponent black>
        {PREFIXES[alertType ?? ''] ?? 'Text me'}{' '}
        {terms.length > 0 ? emphasize(description) : 'when a transaction matches anything'}
        {account && (
          <>
            {' for my '}
            <TextComponent semiBold>{account.getShortDescription(false)}</TextComponent>
          </>
        )}
        .
      </TextComponent>
    );
  };
  return { renderTerms };
}
