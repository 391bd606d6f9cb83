#import <UIKit/UIKit.h>
#import <objc/runtime.h>

/// The gallery, the file chooser and other libraries' dialogs open on the application's `keyWindow`. In an app that starts
/// by a scene the system can't be relied on to answer it (expo/expo#50363, expo-modules-core's Utilities.swift), so here it
/// answers with the key window of the app's only scene.
@implementation UIApplication (FrontWindow)

+ (void)load
{
  Method systems = class_getInstanceMethod(self, @selector(keyWindow));
  method_exchangeImplementations(systems, class_getInstanceMethod(self, @selector(frontWindow_keyWindow)));
}

/// Answers `keyWindow`; the system's own answer is found under this name, since the two have changed places.
- (UIWindow *)frontWindow_keyWindow
{
  static BOOL isAsking = NO;
  UIWindow *window = nil;
  // Scenes belong to the main thread, and may ask the application in their turn.
  if ([NSThread isMainThread] && !isAsking) {
    isAsking = YES;
    for (UIScene *scene in self.connectedScenes) {
      if ([scene isKindOfClass:[UIWindowScene class]]) window = ((UIWindowScene *)scene).keyWindow;
    }
    isAsking = NO;
  }
  return window ?: [self frontWindow_keyWindow];
}

@end
