namespace Brask.Server;

/// <summary>What the network does to a request or its answer, in a test.</summary>
public sealed class Fault
{
    /// <summary>The connection breaks instead.</summary>
    public static readonly Fault Cut = new();

    /// <summary>It never arrives, and the connection stays open.</summary>
    public static readonly Fault Swallow = new();

    /// <summary>It arrives twice. HTTP can't double an answer.</summary>
    public static readonly Fault Double = new();

    private Fault()
    {
    }

    internal Task? Release { get; private init; }

    /// <summary>It arrives when the task completes; others overtake it.</summary>
    public static Fault DelayUntil(Task release) => new() { Release = release };
}
