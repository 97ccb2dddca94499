namespace Engine;

/// <summary>
/// The id of an OpenGL object, tied to the context that created it. A new window's context reuses the same ids, so an
/// id that has outlived its window must be neither used nor deleted.
/// </summary>
internal readonly struct GpuHandle(GpuResourceKind kind, uint id)
{
    private readonly int context = GameWindow.ContextNumber;

    public GpuResourceKind Kind => kind;

    /// <summary>0 if nothing was created, or if its window has closed.</summary>
    public uint Id => context == GameWindow.ContextNumber ? id : 0;

    /// <summary>Deletes the object at the start of the next drawing step. Thread-safe.</summary>
    public void Release()
    {
        if (Id != 0)
            GpuReleaseQueue.Enqueue(this);
    }
}
