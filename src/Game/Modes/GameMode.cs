using Engine;

namespace Brask.Sarvik;

/// <summary>A place of the game, such as the hub or a battle. The player is in one at a time.</summary>
public abstract class GameMode : Component
{
    /// <summary>What the change to this mode was asked for with. Set before any of its steps runs.</summary>
    public object? Data { get; set; }

    /// <summary>Loads its scenes and objects, while the picture is dark.</summary>
    public abstract IEnumerator<Wait> OnLoad();

    /// <summary>Gives back what <see cref="OnLoad"/> took. Its object goes afterwards.</summary>
    public abstract IEnumerator<Wait> OnUnload();

    /// <summary>The player sees it, and it runs.</summary>
    public abstract void OnReady();

    public abstract IEnumerator<Wait> FadeIn();

    public abstract IEnumerator<Wait> FadeOut();

    /// <summary>Puts a scene in the place of all others.</summary>
    protected static IEnumerator<Wait> LoadScene(string id) =>
        AssetManager.Instance?.LoadSceneStep(id) ?? throw new InvalidOperationException($"Nobody can load the scene '{id}'");
}
