/*
 * Shows the selected template and asks for the amount, memo or reason that it doesn't fix, before
 * the review opens. The library hooks tell which details are missing and hold the form, and the
 * nested component edits the values that this screen later submits. Continuing runs through the
 * form's onContinue, which gets one direct way to the review and one that passes through the
 * re-authentication. If the template can no longer be found, the member can still go back and
 * change it.
 */
import { StyleSheet } from 'react-native';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { Header } from '@/ui/money/Header';
import { SelectAmount } from '@/ui/money/SelectAmount';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { WireReasonSelector } from '@/ui/selectors';
import { FedwireTemplatePreview } from './FedwireTemplatePreview';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    FedwireTemplateDetailsSelector: undefined;
  }
}

const { useConditionalDetails, useSubmitSendViaTemplateForm, useTemplateDetails } = modules.wireTemplates;

/** Step 3 of sending a wire from a template: the details that the template leaves open. */
export function DetailsSelector() {
  const { t } = useL10n();
  const { goBack } = useNavigate();
  const navigate = useNavigateIfFocused();
  const { handleCallback, prompting } = useSudoContext();
  const { templateSelected, additionalDetailsRequired } = useConditionalDetails();
  // MissingDetails calls this hook as well. Both calls have to work on the same form, or
  // onContinue wouldn't see what was typed there.
  const { fedwireTemplateId, onContinue } = useSubmitSendViaTemplateForm();
  // A colleague may have deleted the template in the meantime. The member then has to select another one.
  const isUsable = useTemplateDetails(fedwireTemplateId) !== undefined;
  // Has to stay below the hooks, since React needs the same hooks on every render. Without a
  // selected template there is nothing to show.
  if (!templateSelected) {
    return null;
  }
  // Uses the navigation hook that depends on focus, because the callback may run late, when the
  // member has already left the screen.
  const openReview = () => navigate('FedwireTemplateReview');
  // Both arguments lead to the review, but the second is wrapped by handleCallback. Which of them
  // runs is up to onContinue.
  const proceed = () => onContinue(openReview, handleCallback(openReview));
  // A template that is gone takes away the Continue button and the input fields but leaves the
  // button for changing it. The preview starts collapsed if there are details to enter, which
  // leaves more room for the fields. If there are none, the link gets a top margin of its own;
  // otherwise the style is false, which React Native ignores.
  return (
    <FormScreen
      footer={
        isUsable && (
          <Button label={t('wire-button-continue', 'Continue')} loading={prompting} centeredSpinner onPress={proceed} />
        )
      }
    >
      <Header title={t('wire-template-title-template', 'Template')} step={3} />
      <FedwireTemplatePreview templateId={fedwireTemplateId} selected initiallyCollapsed={additionalDetailsRequired} />
      <Button
        type="plain"
        label={t('wire-template-button-change', 'Change template')}
        onPress={goBack}
        style={styles.change}
      />
      {isUsable && additionalDetailsRequired && <MissingDetails />}
      <LimitsAndDisclosuresLink limitGroup="wire" style={!additionalDetailsRequired && styles.link} />
    </FormScreen>
  );
}

/**
 * Rendered only when the template is usable and leaves something open. Each input appears just for
 * a detail that is required, so a template that lacks only the memo shows a single field.
 */
function MissingDetails() {
  const { t } = useL10n();
  const { requiresAmount, requiresMemo, requiresWireReason } = useConditionalDetails();
  const { form, wireReasons } = useSubmitSendViaTemplateForm();
  const reasonLabel = t('wire-label-reason', 'Wire reason');
  return (
    <>
      <ItemSeparator style={styles.separator} />
      <Subheading text={t('wire-template-title-wire-details', 'Wire Details')} />
      {requiresAmount && <SelectAmount selectorType="floatingLabel" {...formAdapters.amountInput(form, 'amount')} />}
      {requiresMemo && (
        <KATextInput label={t('wire-label-memo', 'Memo')} returnKeyType="done" {...formAdapters.input(form, 'memo')} />
      )}
      {requiresWireReason && (
        <WireReasonSelector
          selectorType="floatingLabel"
          label={reasonLabel}
          placeholder={reasonLabel}
          wireReasons={wireReasons}
          {...formAdapters.select(form, 'wireReason')}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  change: { alignSelf: 'flex-start', marginVertical: 16 },
  separator: { marginVertical: 8 },
  link: { marginTop: 16 },
});
