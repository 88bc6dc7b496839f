export class StoredToken {
  constructor(private readonly key: string) {}

  read(): string | null {
    return localStorage.getItem(this.key) || null;
  }

  /** Removes the entry for an absent token, which would otherwise be stored as the text "undefined" and taken for a token. */
  write(token: string | null | undefined): void {
    if (token) localStorage.setItem(this.key, token);
    else localStorage.removeItem(this.key);
  }
}
