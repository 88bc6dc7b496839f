declare global {
  /** Describes this device to the back end, which judges the risk of a sign-in by it. */
  function encode_deviceprint(): string;
}

export const devicePrint = (): string => globalThis.encode_deviceprint();
