using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Keeps the pools of the store cells' parts filled while its screen is open.</summary>
public sealed class StorePoolController : Component
{
    public void InitializePools() { }

    public void ClearPools() { }
}
