/** Compares the version of the WeChat runtime. One that doesn't tell it counts as new. */
export function isHostOlderThan(version: string): boolean {
  const own = appContext.sdk.getSystemInfo()?.SDKVersion;
  if (!own) return false;
  const [a, b] = [own, version].map((text) => text.split('.').map(Number));
  const part = b.findIndex((number, i) => (a[i] ?? 0) !== number);
  return part >= 0 && (a[part] ?? 0) < b[part];
}
