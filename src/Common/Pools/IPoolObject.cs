using Engine;

namespace Brask.Pellam;

/// <summary>The component that makes a scene object poolable.</summary>
public interface IPoolObject
{
    /// <summary>Names the pool it belongs to.</summary>
    string TemplatePath { get; set; }

    Transform GetTransform();

    /// <summary>Called when it is taken from the pool.</summary>
    void OnReuse();

    /// <summary>Called when it is returned to the pool.</summary>
    void OnRelease();
}
