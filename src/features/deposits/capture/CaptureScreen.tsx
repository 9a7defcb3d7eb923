/*
 * Lays out the check deposit form: photos, destination account, amount, and a footer with the
 * button. The values live in `Form`, while `useCaptureFormContainer` holds what surrounds them,
 * such as the bank's warnings. Submitting leads to the receipt screen, which is handed a callback
 * for warnings. If it reports some, they appear above the button, which then asks to confirm.
 * Changed values reach the container through `Listeners`, which clears the warnings and turns the
 * button back into a deposit.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { INPUT_HIT_SLOP } from '@/constants';
import { describeWarnings } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Toast } from '@/ui/design-system';
import { Form } from '@/ui/forms';
import { Icon } from '@/ui/icon/Icon';
import { FormError } from '@/ui/inputs/FormError';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { ScrollIntoView } from '@/ui/keyboard';
import { TransferAmountInput } from '@/ui/money/TransferAmountInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TabScreen } from '@/ui/screens/TabScreen';
import { FDICBanner } from '@/ui/sections/FDICBanner';
import { SelectDepositDestinationAccount } from '@/ui/selectors';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { initialValues } from '../depositForm';
import { Separator } from '../instructions/InstructionsList';
import { useInstructionsDrawer } from '../instructions/useInstructionsDrawer';
import { CaptureAutoFlip } from './CaptureAutoFlip';
import { useCaptureFormContainer } from './useCaptureFormContainer';

/**
 * The footer joins the warning codes for `EarlyTapGuard`: codes `A` and `B` give `A,B`, and no
 * warnings give an empty string. The value thus changes along with the meaning of the button below
 * the finger. The two photos share one error message, which appears as soon as either side has an
 * error.
 */
export function CaptureScreen() {
  const { t } = useL10n();
  const { open: openInstructions } = useInstructionsDrawer();
  // `formRef` has to reach `Form` as `innerRef`, since the container resets the form through it.
  // `inputVisible` starts as false, so a button stands in for the amount input until it is
  // pressed. The input is then mounted with `autoFocus`, which saves a second tap. Resetting the
  // form brings the button back.
  const { formRef, inputVisible, warnings, ...container } = useCaptureFormContainer();
  // Puts the amount below its label instead of beside it.
  const isLarge = useIsLargeText();
  // A boolean is needed for `isWarned && …`: with `warnings.length` itself, React Native would try
  // to render the number 0 outside a text component. The flag changes the look and label of the
  // button but not its action, because confirming is the same submission again, with the shown
  // warnings added to the accepted ones.
  const isWarned = warnings.length > 0;
  return (
    <TabScreen>
      <Form
        innerRef={formRef}
        initialValues={initialValues}
        validationSchema={container.validationSchema}
        onSubmit={container.onSubmit}
      >
        {({ values, handleChange, handleSubmit, setFieldValue, getError, Listeners, SubmitErrorToast }) => (
          <FormScreen
            keyboardShouldPersistTaps="never"
            footer={
              <>
                <ScrollIntoView calls={warnings.length}>
                  {isWarned && (
                    <Toast
                      kind="info"
                      forceNotDismissable
                      message={describeWarnings(warnings, t)}
                      accessibility={{ container: { accessibilityRole: 'alert' } }}
                      style={styles.warnings}
                    />
                  )}
                </ScrollIntoView>
                <EarlyTapGuard place={warnings.map(({ code }) => code).join()}>
                  <Button
                    type={isWarned ? 'ignore' : 'primary'}
                    label={isWarned ? t('rdc-button-confirm', 'Confirm') : t('form-rdc-submit', 'Deposit')}
                    onPress={handleSubmit}
                  />
                </EarlyTapGuard>
                <FDICBanner />
              </>
            }
          >
            <Listeners onChangeValues={container.onChangeValues} />
            <SubmitErrorToast config={{ kind: 'error', message: t('rdc-toast-error-incomplete', INCOMPLETE) }} />
            <View style={styles.header}>
              <TextComponent h3 black accessibilityRole="header">
                {t('rdc-title', 'Check deposit')}
              </TextComponent>
              <Icon
                icon="info"
                size={20}
                color={Colors.PRIMARY}
                accessibilityLabel={t('rdc-button-info', 'More info')}
                accessibilityHint={t('rdc-hint-info', 'Additional information about check deposits')}
                onPress={openInstructions}
              />
              <Button
                type="plain"
                label={t('rdc-button-history', 'View history')}
                onPress={container.depositHistory}
                style={styles.history}
              />
            </View>
            <CaptureAutoFlip values={values} handleChange={handleChange} />
            <FormError
              error={getError('front') || getError('back') ? t('rdc-error-photos', 'Photograph both sides') : undefined}
            />
            <View style={styles.account}>
              <SelectDepositDestinationAccount
                selected={values.accountId}
                onSelect={(accountId) => {
                  // Stores the id, not the name. The container looks up the name for the receipt
                  // when the form is submitted.
                  setFieldValue('accountId', accountId);
                  // The event records that an account was chosen, without its id.
                  logFirebaseEvent('select_rdc_account');
                }}
                error={getError('accountId')}
              />
            </View>
            <Separator />
            <View style={[styles.amount, isLarge && styles.stacked]}>
              <TextComponent p1 black>
                {t('rdc-label-amount', 'Amount')}
              </TextComponent>
              {inputVisible ? (
                <TransferAmountInput
                  autoFocus
                  value={values.amount}
                  setFieldValue={setFieldValue}
                  containerStyle={styles.amountInput}
                  style={styles.amountText}
                />
              ) : (
                <TouchableOpacity accessibilityRole="button" hitSlop={INPUT_HIT_SLOP} onPress={container.pressAmount}>
                  <TextComponent p1 semiBold style={styles.enterAmount}>
                    {t('rdc-button-amount', 'Enter amount')}
                  </TextComponent>
                  <HitSlopArea hitSlop={INPUT_HIT_SLOP} />
                </TouchableOpacity>
              )}
            </View>
            <FormError error={getError('amount')} />
          </FormScreen>
        )}
      </Form>
    </TabScreen>
  );
}

/**
 * May stand below the component, because it is read during rendering, when the module has finished
 * loading. Reading it while the module loads, above this line, would throw.
 */
const INCOMPLETE = "Please check that you've entered all the information to proceed.";

/**
 * `stacked` must come after `amount` in the style array, as later styles win: it replaces the row
 * and its centered alignment but keeps the minimum height and the gap. The automatic left margin
 * of `history` pushes that button to the right end of the header, whose items wrap when they don't
 * fit.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, marginBottom: 20 },
  history: { marginLeft: 'auto' },
  account: { marginTop: 20 },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44, gap: 12 },
  // With a large font size, the label and the amount don't fit side by side.
  stacked: { flexDirection: 'column', alignItems: 'stretch' },
  amountInput: { flexShrink: 1 },
  amountText: { width: '100%', textAlign: 'right' },
  enterAmount: { color: Colors.NEVER_RED },
  warnings: { alignSelf: 'stretch', marginVertical: 12 },
});
