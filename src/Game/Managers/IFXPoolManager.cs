using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Keeps objects of effects and sounds for the next time, by name.</summary>
public interface IFXPoolManager
{
    /// <summary>Takes an idle object of that name with the component, or creates one.</summary>
    T Get<T>(string key) where T : Component, new();

    /// <returns>The number of objects of that name in use.</returns>
    int GetActiveCount(string key);

    void Release(SceneObject target, string key);
}
