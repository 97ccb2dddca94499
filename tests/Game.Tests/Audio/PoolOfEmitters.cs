/*
 * Stands in for the effect pool and keeps count of what is lent, made and idle. Get takes an idle
 * object of the same key or makes one, and Release puts it back inactive.
 */
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Tests.Audio;

internal sealed class PoolOfEmitters : IFXPoolManager
{
    private readonly List<(SceneObject Object, string Key)> idle = [];
    private readonly List<string> lent = [];

    public int Made { get; private set; }

    public T Get<T>(string key) where T : Component, new()
    {
        lent.Add(key);
        int index = idle.FindIndex(one => one.Key == key);
        if (index < 0)
        {
            Made++;
            return new SceneObject(key).Add<T>();
        }
        var again = idle[index].Object;
        idle.RemoveAt(index);
        again.Active = true;
        return again.Get<T>()!;
    }

    public int GetActiveCount(string key) => lent.Count(one => one == key);

    public void Release(SceneObject target, string key)
    {
        // Fails the test when a key is given back more often than it was lent.
        Assert.True(lent.Remove(key));
        target.Active = false;
        idle.Add((target, key));
    }
}
