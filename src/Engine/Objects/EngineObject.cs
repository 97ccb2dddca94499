namespace Engine;

/// <summary>What can be destroyed: objects and components.</summary>
public abstract class EngineObject
{
    private static int lastId;

    private protected EngineObject() => Id = Interlocked.Increment(ref lastId);

    /// <summary>Unique for the run, never reused.</summary>
    public int Id { get; }

    /// <summary>True once the removal has run. A merely marked object is still whole.</summary>
    public bool Destroyed { get; internal set; }

    /// <summary>Marked for the next removal point.</summary>
    internal bool MarkedForDestroy { get; set; }

    /// <summary>Its copy while a tree is being copied: how inner references find their new target.</summary>
    internal EngineObject? CloneTarget { get; set; }
}
