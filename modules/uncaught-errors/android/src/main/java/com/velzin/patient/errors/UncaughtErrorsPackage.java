package com.velzin.patient.errors;

import android.content.Context;
import expo.modules.core.interfaces.Package;
import expo.modules.core.interfaces.ReactNativeHostHandler;
import java.util.Collections;
import java.util.List;

/** Expo finds it by its name's ending, and by its import of the interface. */
public class UncaughtErrorsPackage implements Package {
  @Override
  public List<ReactNativeHostHandler> createReactNativeHostHandlers(Context context) {
    return Collections.singletonList(new AppEnd());
  }
}
