package com.github.barteksc.pdfviewer;

import java.util.concurrent.CountDownLatch;

class PdfFile {
  final CountDownLatch started = new CountDownLatch(1);
  final CountDownLatch mayFinish = new CountDownLatch(1);
  final CountDownLatch closed = new CountDownLatch(1);
  private final String name;
  private volatile boolean isDrawing;

  PdfFile(String name) {
    this.name = name;
  }

  void draw(int page) {
    isDrawing = true;
    started.countDown();
    try {
      mayFinish.await();
    } catch (InterruptedException interruption) {
      throw new IllegalStateException(interruption);
    }
    isDrawing = false;
    System.out.println(name + " drew page " + page);
  }

  public void dispose() {
    System.out.println(name + (isDrawing ? " closed under a page" : " closed"));
    closed.countDown();
  }
}
