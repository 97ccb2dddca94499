namespace Brask.Sarvik;

/// <summary>Covers the screen with an image while the game loads.</summary>
public interface ILoadingScreenService
{
    /// <param name="cb">Called when the image is shown and everything behind it is black.</param>
    void Launch(LoadingScreenParams? lsData, Action? cb);

    /// <summary>Hides the image, after it has fully appeared.</summary>
    /// <param name="cb">Called when it is hidden.</param>
    void Stop(Action? cb);
}
