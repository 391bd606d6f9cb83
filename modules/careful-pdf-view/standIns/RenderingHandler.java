package com.github.barteksc.pdfviewer;

import java.util.concurrent.LinkedBlockingQueue;
import java.util.concurrent.ThreadPoolExecutor;
import java.util.concurrent.TimeUnit;

class RenderingHandler {
  static final int MSG_RENDER_TASK = 1;
  private final ThreadPoolExecutor thread =
      new ThreadPoolExecutor(1, 1, 0, TimeUnit.SECONDS, new LinkedBlockingQueue<>(), work -> {
        Thread worker = new Thread(work);
        worker.setDaemon(true);
        return worker;
      });

  private static class Page implements Runnable {
    private final PdfFile file;
    private final int number;

    Page(PdfFile file, int number) {
      this.file = file;
      this.number = number;
    }

    @Override
    public void run() {
      file.draw(number);
    }
  }

  void draw(PdfFile file, int page) {
    thread.execute(new Page(file, page));
  }

  void stop() {}

  void removeMessages(int kind) {
    if (kind == MSG_RENDER_TASK) thread.getQueue().removeIf(work -> work instanceof Page);
  }

  boolean post(Runnable work) {
    thread.execute(work);
    return true;
  }
}
