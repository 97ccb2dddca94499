using Engine;

namespace Brask.Sarvik;

/// <summary>A top-level state of the game, such as the hub or a battle. One is active at a time.</summary>
public abstract class GameMode : Component
{
    /// <summary>The configuration passed to SetMode. It is set before any of the mode's steps runs.</summary>
    public object? Data { get; set; }

    /// <summary>Loads its scenes and objects while the screen is black.</summary>
    public abstract IEnumerator<Wait> OnLoad();

    /// <summary>Releases what <see cref="OnLoad"/> acquired. Its object is destroyed afterwards.</summary>
    public abstract IEnumerator<Wait> OnUnload();

    /// <summary>Called when the mode is visible and running.</summary>
    public abstract void OnReady();

    public abstract IEnumerator<Wait> FadeIn();

    public abstract IEnumerator<Wait> FadeOut();

    /// <summary>Loads a scene, which replaces all others unless it is additive.</summary>
    protected static IEnumerator<Wait> LoadScene(string id, bool additive = false) =>
        AssetManager.Instance?.LoadSceneStep(id, additive) ?? throw new InvalidOperationException($"There is no asset manager to load the scene '{id}'");
}
