export type CheckSide = 'front' | 'back';

interface CheckCaptureEvents {
  /** `result` is the photo in Base64. */
  onSuccess(event: { result: string }): void;
  /** `error` is a message for the member. */
  onError(event: { error: string }): void;
  /** Called if the member closes the camera without taking a photo. */
  onCancel(): void;
}

/** Photographs one side of a check, and emits an event with the result. */
export interface CheckCaptureKit {
  addListener<Name extends keyof CheckCaptureEvents>(
    name: Name,
    listener: CheckCaptureEvents[Name],
  ): { remove(): void };
  present(side: CheckSide, options: object): void;
}
