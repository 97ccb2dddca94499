namespace Engine;

/// <summary>The base class of scene objects and components, which can be destroyed.</summary>
public abstract class EngineObject
{
    private static int lastId;

    private protected EngineObject() => Id = Interlocked.Increment(ref lastId);

    /// <summary>Unique for the run, never reused.</summary>
    public int Id { get; }

    /// <summary>True once destruction has run. It is still false while the object is only marked.</summary>
    public bool Destroyed { get; internal set; }

    /// <summary>It will be destroyed at the next removal point.</summary>
    internal bool MarkedForDestroy { get; set; }

    /// <summary>Its clone while a tree is being copied, for remapping references.</summary>
    internal EngineObject? CloneTarget { get; set; }
}
