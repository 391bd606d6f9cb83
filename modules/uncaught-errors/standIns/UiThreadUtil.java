package com.facebook.react.bridge;

import java.util.Comparator;
import java.util.PriorityQueue;

/** The main thread. Its time passes only when a test says so. */
public class UiThreadUtil {
  private static final PriorityQueue<Task> tasks = new PriorityQueue<>(Comparator.comparingLong(task -> task.atMs));
  public static long nowMs = 0;

  public static boolean runOnUiThread(Runnable runnable, long delayInMs) {
    return tasks.add(new Task(runnable, nowMs + delayInMs));
  }

  public static void pass(long ms) {
    long endMs = nowMs + ms;
    while (!tasks.isEmpty() && tasks.peek().atMs <= endMs) {
      Task task = tasks.remove();
      nowMs = task.atMs;
      task.runnable.run();
    }
    nowMs = endMs;
  }

  private static class Task {
    final Runnable runnable;
    final long atMs;

    Task(Runnable runnable, long atMs) {
      this.runnable = runnable;
      this.atMs = atMs;
    }
  }
}
