using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A highlight whose parts grow and shrink with what it marks.</summary>
public sealed class FtueScalableHighlight : Component
{
    [Stored] private Transform?[] _ScalableTransforms = [];
    [Stored] private Transform? _ObservingTransform = null;

    private readonly List<Vector3> _OriginalScales = [];

    public void Initialize(Transform? observed)
    {
        _ObservingTransform = observed;
        // A later target replaces the first one, but the parts may have been scaled by then.
        if (_OriginalScales.Count == 0)
            _OriginalScales.AddRange(_ScalableTransforms.Select(part => part?.LocalScale ?? Vector3.One));
    }

    protected override void OnCreate() => Initialize(_ObservingTransform);

    protected override void OnLateFrame()
    {
        if (_ObservingTransform.Live() is not { } observed)
            return;
        for (int i = 0; i < _ScalableTransforms.Length; i++)
            _ScalableTransforms[i]?.LocalScale = observed.LocalScale * _OriginalScales[i];
    }
}
