namespace Engine;

public static class EngineObjectExtensions
{
    /// <summary>Returns the object, or null if it has been destroyed. Use it for references kept across frames.</summary>
    public static T? Live<T>(this T? item) where T : class => item switch
    {
        EngineObject { Destroyed: true } => null,
        Transform { Object.Destroyed: true } => null,
        _ => item,
    };

    /// <summary>
    /// The same for a static reference. If it were a strong one, a destroyed object would stay in memory with all that it
    /// refers to.
    /// </summary>
    public static T? Live<T>(this WeakReference<T>? reference) where T : class =>
        reference != null && reference.TryGetTarget(out var item) ? item.Live() : null;
}
