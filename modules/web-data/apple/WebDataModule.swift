import ExpoModulesCore
import WebKit

/// Empties the store that all web views of the app share: cookies, storage and caches of every site.
public class WebDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebData")

    AsyncFunction("clear") { (promise: Promise) in
      let everything = WKWebsiteDataStore.allWebsiteDataTypes()
      WKWebsiteDataStore.default().removeData(ofTypes: everything, modifiedSince: .distantPast) {
        promise.resolve()
      }
    }
    .runOnQueue(.main)
  }
}
