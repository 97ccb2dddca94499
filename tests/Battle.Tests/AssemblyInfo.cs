// The engine's state is per process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
