declare global {
  /** Describes this device to the back end, which uses it to judge the risk of a sign-in. */
  function encode_deviceprint(): string;
}

export const devicePrint = (): string => globalThis.encode_deviceprint();
