/** A reader whose events start no change detection: callers refresh their view themselves. */
export function createFileReader(): FileReader {
  const reader = new FileReader();
  return (reader as FileReader & { __zone_symbol__originalInstance?: FileReader }).__zone_symbol__originalInstance ?? reader;
}
