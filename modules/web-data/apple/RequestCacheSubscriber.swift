import ExpoModulesCore

/// A capacity of nothing doesn't promise an empty file: the system may exceed it (openradar.me/28518369).
private final class EmptyCache: URLCache, @unchecked Sendable {
  override func storeCachedResponse(_ answer: CachedURLResponse, for request: URLRequest) {}
  override func storeCachedResponse(_ answer: CachedURLResponse, for task: URLSessionDataTask) {}
}

/// An iPhone keeps the answers to an app's requests in a file, unencrypted, and ours hold health data. So the app does
/// without this cache from before its first request, and drops what an earlier version has left in it.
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
