using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Keeps objects of effects and sounds for the next time, by name.</summary>
public interface IFXPoolManager
{
    /// <summary>Lends an object of that name with such a component, a new one if none is idle.</summary>
    T Get<T>(string key) where T : Component, new();

    /// <returns>How many objects of that name are lent.</returns>
    int GetActiveCount(string key);

    void Release(SceneObject target, string key);
}
