namespace Brask.Sarvik.UI;

/// <summary>Loads sprites for screens in the background.</summary>
public interface IAsyncImageLoaderManager
{
    /// <summary>Clears the cache of downloaded sprites.</summary>
    void ClearDLC();
}
