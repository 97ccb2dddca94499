// Drawing without a graphics card keeps several processors busy, so only a few windows are open at a time.
[assembly: CollectionBehavior(MaxParallelThreads = 3)]
