export type CheckSide = 'front' | 'back';

interface CheckCaptureEvents {
  /** The photo as base64 text. */
  onSuccess(event: { result: string }): void;
  /** What went wrong, in words for the member. */
  onError(event: { error: string }): void;
  /** The member left without a photo. */
  onCancel(): void;
}

/** Photographs one side of a check, and tells by an event how that ended. */
export interface CheckCaptureKit {
  addListener<Name extends keyof CheckCaptureEvents>(
    name: Name,
    listener: CheckCaptureEvents[Name],
  ): { remove(): void };
  present(side: CheckSide, options: object): void;
}
