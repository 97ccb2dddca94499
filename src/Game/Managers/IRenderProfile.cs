namespace Brask.Sarvik.Managers;

public interface IRenderProfile
{
    /// <summary>While it is on, downloads rest: the game is loading.</summary>
    void EnableFastAsync(bool enable);

    void SetupEveryCamera();

    void SetupScene();
}
