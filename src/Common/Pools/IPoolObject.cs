using Engine;

namespace Brask.Pellam;

/// <summary>The component through which a scene object lives in a pool.</summary>
public interface IPoolObject
{
    /// <summary>Names the pool it belongs to.</summary>
    string TemplatePath { get; set; }

    Transform GetTransform();

    /// <summary>It is handed out.</summary>
    void OnReuse();

    /// <summary>It is given back.</summary>
    void OnRelease();
}
