using Brask.Benchmarks;

// One line a measured whole thing; a name after the command picks those that contain it.
Benchmark.RunAll(args.FirstOrDefault() ?? "");
