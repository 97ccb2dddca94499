using Engine;

namespace Brask;

public class FX : Component
{
    public bool loop;
    public SceneObject? listener;

    public void Play()
    {
    }
}

public sealed class Move : FX
{
    public float currentTime;

    public float GetPlayDuration() => 0;

    public void UpdateState(float deltaTime)
    {
    }

    public void CleanUp()
    {
    }
}

public sealed class FXManager
{
    public static FXManager Instance { get; } = new();

    public FX? LoadFX(string id, SceneObject? target, AssetManager.AssetStorage storage, bool useFXCache) => null;

    public void PreloadFX(string id, AssetManager.AssetStorage storage)
    {
    }

    public void RegisterPooledFX(string id)
    {
    }

    public void Pause()
    {
    }

    public void Resume()
    {
    }

    public void Clear()
    {
    }
}
