import ExpoModulesCore

/// A capacity of 0 isn't enough: the system may still store answers (openradar.me/28518369).
private final class EmptyCache: URLCache, @unchecked Sendable {
  override func storeCachedResponse(_ answer: CachedURLResponse, for request: URLRequest) {}
  override func storeCachedResponse(_ answer: CachedURLResponse, for task: URLSessionDataTask) {}
}

/// An iPhone stores the answers to an app's requests in an unencrypted file, and our answers hold health data. So the
/// app switches this cache off before its first request, and deletes the answers that an earlier version has stored.
public class RequestCacheSubscriber: ExpoAppDelegateSubscriber {
  public func appDelegateWillBeginInitialization() {
    let caches = FileManager.default.urls(for: .cachesDirectory, in: .userDomainMask)[0]
    let ours = caches.appendingPathComponent(Bundle.main.bundleIdentifier ?? "")
    for name in ["Cache.db", "Cache.db-shm", "Cache.db-wal", "fsCachedData"] {
      try? FileManager.default.removeItem(at: ours.appendingPathComponent(name))
    }
    URLCache.shared = EmptyCache(memoryCapacity: 0, diskCapacity: 0, directory: nil)
  }
}
