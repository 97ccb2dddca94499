namespace Engine;

// What the component owns and releases when it is destroyed.
public abstract partial class Component
{
    private List<IDisposable>? disposables;
    private bool ownedDisposed;

    /// <summary>Disposes the resource after <see cref="OnDestroy"/>, or at once if that has already run.</summary>
    public T DisposeOnDestroy<T>(T resource) where T : IDisposable
    {
        if (ownedDisposed)
            resource.Dispose();
        else
            (disposables ??= []).Add(resource);
        return resource;
    }

    private void DisposeOwned()
    {
        ownedDisposed = true;
        for (int i = (disposables?.Count ?? 0) - 1; i >= 0; i--)
        {
            try
            {
                disposables![i].Dispose();
            }
            catch (Exception error)
            {
                Log.Error($"{this}: disposing {disposables![i]} failed", error);
            }
        }
        disposables = null;
    }
}
