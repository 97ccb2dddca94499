using System.Numerics;
using Brask.Client.Model;

namespace Brask.Pellam.UI.Store;

/// <summary>Shows one of the icons of a store product.</summary>
public interface IStoreIcon : IStorePoolObject
{
    void Set(IconConfig icon, bool isInteractable, Vector2 tooltipOffset);
}
