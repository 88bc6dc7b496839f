/** The type of a password input, which an eye icon beside it switches between hidden and plain. */
export class PasswordMask {
  maskField = true;

  get maskValue(): 'password' | 'text' {
    return this.maskField ? 'password' : 'text';
  }

  toggleMaskField(): void {
    this.maskField = !this.maskField;
  }
}
