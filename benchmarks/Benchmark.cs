using System.Diagnostics;
using System.Reflection;

namespace Brask.Benchmarks;

/// <summary>Marks a static method that measures one whole thing and returns its table row.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MeasureAttribute : Attribute;

public static class Benchmark
{
    public static void RunAll(string filter)
    {
        var methods = Assembly.GetExecutingAssembly().GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
            .Where(method => method.GetCustomAttribute<MeasureAttribute>() is not null)
            .Where(method => $"{method.DeclaringType!.Name}.{method.Name}".Contains(filter, StringComparison.OrdinalIgnoreCase))
            .OrderBy(method => method.DeclaringType!.Name).ThenBy(method => method.Name);
        foreach (var method in methods)
            Console.WriteLine($"{method.DeclaringType!.Name + "." + method.Name,-48} {Run(method)}");
    }

    /// <summary>A benchmark that fails doesn't end the others.</summary>
    private static object? Run(MethodInfo benchmark)
    {
        try
        {
            return benchmark.Invoke(null, null);
        }
        catch (TargetInvocationException failure)
        {
            return $"FAILED: {failure.InnerException}";
        }
    }

    /// <summary>Runs the step that often and tells mean and 99th percentile in µs, and bytes a step.</summary>
    public static string Steps(int count, Action step, int warmUp = 100)
    {
        for (int i = 0; i < warmUp; i++)
            step();
        var times = new double[count];
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        return $"{times.Average(),10:F1} µs   p99 {times[(int)(count * 0.99)],10:F1} µs   {(double)bytes / count,8:F0} bytes";
    }
}
