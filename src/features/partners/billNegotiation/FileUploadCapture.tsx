/*
 * Lets the member collect photos of a bill, look at them and remove them before going on. The
 * parent owns the list of files; this component only derives from it whether there are photos and
 * whether they fit into one request. Those two facts control the rest: the button for continuing
 * exists only with at least one photo and a total below the limit, and an error explains its
 * absence when the total is too large.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Notice } from '../wizards/Notice';
import { Step } from '../wizards/Step';

/** A photo as a data URL. */
export interface BillFile {
  /**
   * Serves three purposes here: source of the preview, React key of the picture, and measure of
   * the size through its length.
   */
  uri: string;
}

interface FileUploadCaptureProps {
  title: string;
  subtitle: string;
  tipText: string;
  stepIcon: string;
  captureFile(): void;
  captureButtonText: string;
  submit(): void;
  submitButtonText: string;
  files: readonly BillFile[];
  removeFile(file: BillFile): void;
}

/**
 * Counted in characters of the payload, not in bytes of the original photos.
 */
const MAX_SIZE = 2_500_000;

/** Allowance for the JSON characters around each photo in the payload. */
const SIZE_AROUND_FILE = 5;

/**
 * Reaching the limit already counts as too large. Two photos with 1,249,995 characters each add up
 * to 2 × (1,249,995 + 5) = 2,500,000 and are refused; one character less passes. An empty list has
 * size 0.
 */
function isTooLarge(files: readonly BillFile[]): boolean {
  return files.reduce((size, { uri }) => size + uri.length + SIZE_AROUND_FILE, 0) >= MAX_SIZE;
}

/** Collects photos of a bill, up to the maximum size of the request. */
export function FileUploadCapture({
  title,
  subtitle,
  tipText,
  stepIcon,
  captureFile,
  captureButtonText,
  submit,
  submitButtonText,
  files,
  removeFile,
}: FileUploadCaptureProps) {
  const { t } = useL10n();
  // Derived from the limit so that the message can't drift from the check: 2,500,000 / 1,000,000
  // gives "2.5".
  const megabytes = String(MAX_SIZE / 1_000_000);
  const hasFiles = files.length > 0;
  const tooLarge = isTooLarge(files);
  // The footer disappears when the photos are too large, but the pictures and the capture button
  // stay, so the member can tap a picture to remove it and get below the limit.
  return (
    <FormScreen footer={hasFiles && !tooLarge && <Button label={submitButtonText} onPress={submit} />}>
      <Step iconName={stepIcon} headerText={title}>
        <TextComponent p1>{subtitle}</TextComponent>
        {hasFiles ? (
          <ScrollView horizontal focusable contentContainerStyle={styles.strip}>
            {files.map((file, index) => (
              <VTouchableOpacity
                key={file.uri}
                accessibilityLabel={t('billshark-button-remove-picture', `Remove picture ${index + 1}`, {
                  number: index + 1,
                })}
                onPress={() => removeFile(file)}
              >
                <Image accessibilityIgnoresInvertColors source={file} style={styles.picture} />
                <View style={styles.cross}>
                  <Icon aria-hidden icon="x" size={16} color={Colors.WHITE} />
                </View>
              </VTouchableOpacity>
            ))}
          </ScrollView>
        ) : (
          <View aria-hidden style={styles.empty}>
            <Icon icon="upload-cloud" size={100} color={Colors.SECONDARY} />
          </View>
        )}
        {tooLarge && (
          <Notice
            isError
            text={t('billshark-error-size', `The total file size must be less than ${megabytes}MB`, { megabytes })}
          />
        )}
        <Button type={hasFiles ? 'primaryTransparent' : 'primary'} label={captureButtonText} onPress={captureFile} />
      </Step>
      {hasFiles && <Notice text={tipText} />}
    </FormScreen>
  );
}

/**
 * The cross reaches 8 points beyond the top right corner of its picture. The padding of 12 in the
 * strip leaves room for that, as the scroll view would otherwise clip it. Its radius is half its
 * size, which makes it a circle.
 */
const styles = StyleSheet.create({
  strip: { gap: 12, paddingVertical: 12, paddingRight: 12 },
  picture: { width: 120, height: 160, borderRadius: 8, backgroundColor: Colors.LIGHT_GREY },
  cross: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.DARK_GREY,
  },
  empty: { alignItems: 'center', paddingVertical: 24 },
});
