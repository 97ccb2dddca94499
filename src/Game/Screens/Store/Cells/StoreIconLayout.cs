using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Places for the icons of a product.</summary>
public sealed class StoreIconLayout : UIComponentBase, IStorePoolObject
{
    [Stored] private List<UIRect> Containers = [];

    public string TemplatePath { get; set; } = "";

    public bool IsReady { get; private set; }

    public Transform GetTransform() => Transform;

    public void OnReuse()
    {
    }

    public void OnRelease()
    {
    }

    /// <summary>Icons for which there is no place stay where they are.</summary>
    public void SetObjects(IReadOnlyList<IStoreIcon> icons)
    {
        for (int i = 0; i < Math.Min(icons.Count, Containers.Count); i++)
            UIUtility.ExpandToParent(Containers[i], icons[i].GetTransform() as UIRect);
        IsReady = true;
    }
}
