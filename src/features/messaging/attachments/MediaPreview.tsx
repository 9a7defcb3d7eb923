/*
 * Chooses how an attachment appears: a thumbnail for image types, a link for the rest. The parsed
 * file is kept in state, so a render with a newly signed URL of the same file doesn't make the
 * children load it again while the old URL is valid. The link is also the fallback of the
 * thumbnail.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { useLinking } from '@/ui/markdown/useLinking';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { type AttachedFile, getFileMetaData, isImage, reuseUnexpiredFile } from './attachedFile';
import { ImagePreview } from './ImagePreview';

interface MediaPreviewProps {
  uri: string;
  /** Text of the link if the file has no name. */
  label?: string;
  /** Style of the row around an image. */
  style?: StyleProp<ViewStyle>;
  /** Rendered beside an image. */
  children?: ReactNode;
}

/** An attachment, shown as a thumbnail if it is an image, and as a link if not. */
export function MediaPreview({ uri, label, style, children }: MediaPreviewProps) {
  const [file, setFile] = useState(() => getFileMetaData(uri));
  const next = reuseUnexpiredFile(file, uri);
  // Setting state during render makes React repeat the render at once. This can't loop: the next
  // pass compares the new file with the same `uri` and gets the same object back.
  if (next !== file) {
    setFile(next);
  }
  const link = <LinkPreview file={file} label={label} />;
  // The key lacks the query string, so another file starts with fresh thumbnail state, while a new
  // signature keeps the current one.
  return isImage(file) ? (
    <ImagePreview key={file.baseUrl} file={file} fallback={link} style={style}>
      {children}
    </ImagePreview>
  ) : (
    link
  );
}

interface LinkPreviewProps {
  file: AttachedFile;
  label?: string;
}

function LinkPreview({ file: { uri, fileName, extension }, label }: LinkPreviewProps) {
  const openLink = useLinking();
  const { t } = useL10n();
  const open = () => {
    openLink(uri);
    logFirebaseEvent('tap_link_preview');
  };
  return (
    <VTouchableOpacity onPress={open} style={styles.link}>
      <Icon aria-hidden icon="download" size={20} color={Colors.PRIMARY} />
      <TextComponent shrink>
        {fileName && extension ? `${fileName}.${extension}` : label || t('message-label-file', 'Attached file')}
      </TextComponent>
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    padding: 12,
    borderRadius: 4,
    backgroundColor: Colors.PRIMARY_10,
  },
});
