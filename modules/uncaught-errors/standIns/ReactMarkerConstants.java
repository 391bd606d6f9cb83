package com.facebook.react.bridge;

public enum ReactMarkerConstants {
  RUN_JS_BUNDLE_START,
  CONTENT_APPEARED
}
