/** A token kept in local storage. */
export class StoredToken {
  constructor(private readonly key: string) {}

  read(): string | null {
    return localStorage.getItem(this.key) || null;
  }

  /** An absent token removes the entry: kept as the text "undefined", it would pass for a token. */
  write(token: string | null | undefined): void {
    if (token) localStorage.setItem(this.key, token);
    else localStorage.removeItem(this.key);
  }
}
