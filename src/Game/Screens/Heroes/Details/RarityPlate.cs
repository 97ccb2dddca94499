using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The plate that names a hero's rarity.</summary>
internal struct RarityPlate
{
    private SceneObject? plate;

    /// <summary>Replaces the plate that this shows.</summary>
    public void Show(Transform? container, string path)
    {
        if (container == null)
            return;
        plate?.Destroy();
        plate = UIPrefabsManager.Load(path);
        UIUtility.ExpandToParent(container, plate?.Rect);
    }
}
