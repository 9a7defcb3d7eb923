import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { UserInfoChanges } from '../people/userDetails';

/** The screens for editing a user. Only the last one sends the changes. */
export type EditingSteps = {
  EditUserInfo: { id: string };
  EditAccessLevel: { id: string; payload: UserInfoChanges };
};

export type StepProps<Name extends keyof EditingSteps> = NativeStackScreenProps<EditingSteps, Name>;
