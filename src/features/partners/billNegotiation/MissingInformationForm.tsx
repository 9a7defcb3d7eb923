/*
 * Lets the member answer a question that Billshark has asked about a bill. The answer is kept in
 * local state until submit sends it together with the question. After a success the bills are
 * fetched again and the screen closes; after a failure the error is recorded and passed on to the
 * Form, and the member stays on the screen.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import type { BillsharkBill } from '@/store/older/records';
import { fetchBillsharkBillsIfNeeded } from '@/store/thunks/fetches';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { updateBillsharkBillIfNeeded } from '@/store/thunks/writes';
import { bindField, Form } from '@/ui/boundForm';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { TextComponent } from '@/ui/text/TextComponent';

/** Form for answering a question from Billshark about a bill. */
export function MissingInformationForm({ bill }: { bill: BillsharkBill }) {
  const { t } = useL10n();
  const { goBack } = useNavigate();
  // Called after the request, because the member may leave while it is running.
  const hasLeft = useIsUnmounted();
  const update = useThunkCallback(updateBillsharkBillIfNeeded);
  const fetchBills = useThunkCallback(fetchBillsharkBillsIfNeeded);
  const [form, setForm] = useState({ missingInformationResponse: '' });
  const question = bill.missing_data?.missing_information;
  // Billshark expects this label in English, not in the member's language.
  const missingInformationQuestion = question ? `Question: ${question}` : null;
  // Without a question there is no visible label, and the input falls back to a general
  // accessibility label so that screen readers can still announce it.
  const label = question ? t('billshark-label-question', `Question: ${question}`, { question }) : undefined;

  const submit = async () => {
    Keyboard.dismiss();
    try {
      await update(bill.bill_id, { ...form, missingInformationQuestion });
    } catch (error) {
      sendFetchError('billshark.missing_data', error);
      // Thrown again so that the Form learns of the failure. It also skips the steps below, which
      // would otherwise close the screen and lose the typed answer.
      throw error;
    }
    // Comes after the update, so that the response can include its effect, and isn't awaited, so
    // that closing doesn't depend on it. It runs even if the member has left, since the history
    // should be current either way.
    fetchBills();
    // goBack acts on whichever screen is on top. If the member has already moved on, calling it
    // would close a screen that has nothing to do with this answer.
    if (!hasLeft()) {
      goBack();
    }
  };
  return (
    <View style={styles.panel}>
      <TextComponent p1 bold black accessibilityRole="header">
        {t('billshark-title-question', 'Billshark indicated that they need some more information')}
      </TextComponent>
      <Form
        data={form}
        onChange={(patch) => setForm((known) => ({ ...known, ...patch }))}
        actions={{ label: t('billshark-button-answer', 'Submit'), centeredSpinner: true, onSubmit: submit }}
      >
        <VTextInput
          {...bindField('missingInformationResponse', { label })}
          accessibilityLabel={label ?? t('billshark-label-answer', 'Your answer')}
        />
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: 12, marginTop: 24 } });
