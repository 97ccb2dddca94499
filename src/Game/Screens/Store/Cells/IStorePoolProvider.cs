namespace Brask.Pellam.UI.Store;

/// <summary>Lends the parts of store cells. There is one for the whole game.</summary>
public interface IStorePoolProvider
{
    /// <summary>Keeps the pools filled until the result is disposed. Screens that show store cells hold one.</summary>
    IDisposable KeepPools();

    /// <param name="path">In the interface's bundle.</param>
    /// <returns>Null when there is no such template.</returns>
    T? GetObject<T>(string path) where T : class, IPoolObject;

    void ReleaseObject(IPoolObject poolObject);
}
