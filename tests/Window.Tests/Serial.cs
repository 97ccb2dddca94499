// One window at a time has the processors to itself.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
