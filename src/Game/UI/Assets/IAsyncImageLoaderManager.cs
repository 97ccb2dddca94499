namespace Brask.Sarvik.UI;

/// <summary>Loads the pictures that screens show once they are there.</summary>
public interface IAsyncImageLoaderManager
{
    /// <summary>Forgets the pictures that came from downloads.</summary>
    void ClearDLC();
}
