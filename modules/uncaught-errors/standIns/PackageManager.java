package android.content.pm;

public class PackageManager {
  public static final int GET_META_DATA = 128;

  private final boolean takesUpdates;

  public PackageManager(boolean takesUpdates) {
    this.takesUpdates = takesUpdates;
  }

  public ApplicationInfo getApplicationInfo(String name, int flags) throws NameNotFoundException {
    if (!name.equals("com.velzin.patient")) throw new NameNotFoundException();
    ApplicationInfo info = new ApplicationInfo();
    if ((flags & GET_META_DATA) != 0) info.metaData = key -> key.equals("expo.modules.updates.ENABLED") && takesUpdates;
    return info;
  }

  public static class NameNotFoundException extends Exception {}

  public static class ApplicationInfo {
    public Bundle metaData;
  }

  public interface Bundle {
    boolean getBoolean(String key);
  }
}
