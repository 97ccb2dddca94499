using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

/// <summary>Keeps the pools of the store cells' parts filled while its screen is open.</summary>
public sealed class StorePoolController : UIComponentBase
{
    private IDisposable? hold;

    public void InitializePools() => hold ??= ServiceLocator.Require<IStorePoolProvider>().KeepPools();

    public void ClearPools()
    {
        hold?.Dispose();
        hold = null;
    }

    protected override void OnDestroy() => ClearPools();
}
