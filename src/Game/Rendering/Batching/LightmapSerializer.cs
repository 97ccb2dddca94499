using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Stores a mesh's place in the lightmaps and gives it to the renderer at the start.</summary>
public sealed class LightmapSerializer : Component
{
    public int lightmapIndex;

    /// <summary>Scale x and y, then offset x and y.</summary>
    public Vector4 lightmapOffset;

    public void Refresh()
    {
        if (Get<MeshRenderer>() is { } renderer)
            (renderer.LightmapIndex, renderer.LightmapScaleOffset) = (lightmapIndex, lightmapOffset);
    }

    protected override void OnStart() => Refresh();
}
