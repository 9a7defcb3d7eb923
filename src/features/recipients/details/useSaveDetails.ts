import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { entities } from '@/library';

/** Returns the ACH form and the wire form of a recipient, and a function that saves the changed forms. */
export function useSaveDetails(recipientId: string, isEditing: boolean, onSaved: () => void) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const ach = entities.recipients.useACHDestinationForm(recipientId);
  const wire = entities.recipients.useWireDestinationForm(recipientId);

  const saveWireDetails = async () => (wire.form.dirty ? wire.handleSubmit() : undefined);

  const change = async () => {
    const wireOutcome = await saveWireDetails();
    if (wireOutcome === 'refused') {
      return;
    }
    const achOutcome = ach.form.dirty ? await ach.handleSubmit() : undefined;
    const outcomes = [wireOutcome, achOutcome].filter((outcome) => outcome !== undefined);
    if (outcomes.length > 0 && outcomes.every((outcome) => outcome === 'saved')) {
      onSaved();
      throwToast({
        kind: 'success',
        message: t('ach-payments-ach-destination-drawer-save-successful', 'Details saved.'),
      });
    }
  };

  /** Saves the details for a payment. Incomplete wire details are skipped, because only the ACH details are needed. */
  const add = async () => {
    const wireOutcome = await saveWireDetails();
    if (wireOutcome !== 'refused') {
      await ach.handleSubmit(onSaved);
    }
  };

  const { start: save, isRunning: isSaving } = useIgnoreWhileRunning(isEditing ? change : add);
  const colleagues = [ach.colleagues, wire.colleagues].filter((details) => details !== undefined);
  const errorMessage = ach.errorMessage || wire.errorMessage;
  return { recipient: ach.recipient, achForm: ach.form, wireForm: wire.form, save, isSaving, colleagues, errorMessage };
}
