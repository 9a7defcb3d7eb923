import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect } from 'react';
import { EditMode } from './changes';
import { useEditModeContext } from './EditModeContext';
import { EditModeLauncher } from './EditModeLauncher';

/** Navigation actions that end the edit mode instead of closing the list. */
const BACK = ['GO_BACK', 'POP'];

/** Adds the edit menu to the header, and ends the edit mode before the screen closes. */
export function EditModeController() {
  const navigation = useNavigation();
  const { isEditing, setMode } = useEditModeContext();
  useEffect(() => {
    navigation.setOptions({ headerRight: () => !isEditing && <EditModeLauncher setMode={setMode} /> });
  }, [navigation, isEditing, setMode]);

  usePreventRemove(isEditing, ({ data: { action } }) => {
    setMode(EditMode.NONE);
    if (!BACK.includes(action.type)) {
      navigation.dispatch(action);
    }
  });
  return null;
}
