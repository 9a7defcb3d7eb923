import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { UserInfoChanges } from '../people/userDetails';

/** What is changed about somebody, one screen after the other. Only the last step sends it. */
export type EditingSteps = {
  EditUserInfo: { id: string };
  EditAccessLevel: { id: string; payload: UserInfoChanges };
};

export type StepProps<Name extends keyof EditingSteps> = NativeStackScreenProps<EditingSteps, Name>;
