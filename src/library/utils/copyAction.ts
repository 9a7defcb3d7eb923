/**
 * Offers to copy a text in an action sheet; the caller passes in the sheet and the clipboard, so
 * tests can replace both.
 */
interface ActionSheet {
  showActionSheetWithOptions(
    options: { options: string[]; cancelButtonIndex: number; destructiveButtonIndex: number },
    onChoose: (index?: number) => void,
  ): void;
}

interface Clipboard {
  setString(text: string): unknown;
}

export function copyAction(sheet: ActionSheet, clipboard: Clipboard, text: string): void {
  const choices = { options: ['Copy', 'Cancel'], cancelButtonIndex: 1, destructiveButtonIndex: 1 };
  sheet.showActionSheetWithOptions(choices, (index) => {
    // The index is the position in `options`, so 1 or undefined copies nothing.
    if (index === 0) {
      clipboard.setString(text);
    }
  });
}
