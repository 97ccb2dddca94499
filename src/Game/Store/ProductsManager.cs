using Engine;

/// <summary>Restores purchases that were paid but not claimed.</summary>
public sealed class ProductsManager : Component
{
    private static ProductsManager? _instance;

    public static ProductsManager? Instance => _instance.Live();

    public void Restore(Action<object?>? callback) => callback?.Invoke(null);

    protected override void OnCreate() => _instance = this;
}
