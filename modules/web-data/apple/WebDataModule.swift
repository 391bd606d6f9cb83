import ExpoModulesCore
import WebKit

/// Empties the store that all web views of the app share: cookies, storage and caches of every site. With it go the
/// answers to the app's own requests, which the system keeps in a file.
public class WebDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebData")

    AsyncFunction("clear") { (promise: Promise) in
      URLCache.shared.removeAllCachedResponses()
      let everything = WKWebsiteDataStore.allWebsiteDataTypes()
      WKWebsiteDataStore.default().removeData(ofTypes: everything, modifiedSince: .distantPast) {
        promise.resolve()
      }
    }
    .runOnQueue(.main)
  }
}
