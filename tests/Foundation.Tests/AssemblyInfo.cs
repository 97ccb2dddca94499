// Services, events and the log are the same for the whole program and belong to its main thread.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
