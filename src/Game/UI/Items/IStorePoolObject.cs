namespace Brask.Pellam.UI.Store;

/// <summary>A pooled part of a store cell.</summary>
public interface IStorePoolObject : IPoolObject
{
    /// <summary>Whether it has been filled and can be shown.</summary>
    bool IsReady { get; }
}
