using Engine;

namespace Brask.Client;

/// <summary>Marks the sort button while a filter is set.</summary>
public sealed class TopbarFilterWidget : Component
{
    public SceneObject? FilterIsOnLayer;

    public void SetFilterLayerActive(bool isShown) => FilterIsOnLayer?.Active = isShown;
}
