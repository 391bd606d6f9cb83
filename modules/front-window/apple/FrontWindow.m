#import <UIKit/UIKit.h>
#import <objc/runtime.h>

/// The gallery, the file chooser and other libraries' dialogs open on the application's `keyWindow`. If an app starts
/// by a scene, the system may not know that window (expo/expo#50363, expo-modules-core's Utilities.swift). So this
/// gives the key window of the app's only scene.
@implementation UIApplication (FrontWindow)

+ (void)load
{
  Method systems = class_getInstanceMethod(self, @selector(keyWindow));
  method_exchangeImplementations(systems, class_getInstanceMethod(self, @selector(frontWindow_keyWindow)));
}

/// Replaces `keyWindow`. The two methods have changed places, so this name now calls the system's own method.
- (UIWindow *)frontWindow_keyWindow
{
  static BOOL isAsking = NO;
  UIWindow *window = nil;
  // Only the main thread may use scenes. A scene may itself ask for `keyWindow`, which leads here again.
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
