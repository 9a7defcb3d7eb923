import { Fragment } from 'react';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { useInstitutionAccounts } from '../fields/useInstitutionAccounts';

const PREFIXES = { push: 'Notify me', email: 'Email me', sms: 'Text me' };

/** Placeholder for the account's name, whose position in the sentence depends on the language. */
const ACCOUNT = '\u200b';

/** Renders amounts and quoted keywords in semi-bold. */
function highlightTerms(description: string) {
  return description.split(' ').map((word, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a word can occur twice, so only its index is unique
    <Fragment key={index}>
      {index > 0 && ' '}
      {/[$"]/.test(word) ? <TextComponent semiBold>{word}</TextComponent> : word}
    </Fragment>
  ));
}

/** Returns a function that renders a custom alert as a sentence. */
export function useRenderAlertTerms() {
  const { t } = useL10n();
  const { describeQuery } = modules.customAlerts.useCustomAlertTerms(useInstitutionAccounts());
  const renderTerms = (alertType: string | undefined, query: string | undefined) => {
    const described = describeQuery(query);
    if (!described.valid) {
      return <TextComponent black>{t('custom-alerts-label-invalid-alert', 'Invalid alert')}</TextComponent>;
    }
    const { terms, description, account } = described;
    const condition =
      terms.length > 0 ? description : t('custom-alerts-label-any-transaction', 'when a transaction matches anything');
    const matches = account
      ? t('custom-alerts-label-for-account', `${condition} for my ${ACCOUNT}`, { condition, account: ACCOUNT })
      : condition;
    const channel = alertType === 'push' || alertType === 'email' ? alertType : 'sms';
    const sentence = t(`custom-alerts-label-sentence-${channel}`, `${PREFIXES[channel]} ${matches}.`, { matches });
    const [before = '', after = ''] = sentence.split(ACCOUNT);
    return (
      <TextComponent black>
        {highlightTerms(before)}
        {account && <TextComponent semiBold>{account.getShortDescription(false)}</TextComponent>}
        {after}
      </TextComponent>
    );
  };
  return { renderTerms };
}
