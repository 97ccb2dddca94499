using Engine;

/// <summary>Base class of components that receive the broadcasts of effects.</summary>
public class FXMessageListener : Component
{
    protected override void OnCreate() => FXManager.Instance.RegisterMessageListener(this);

    protected override void OnDestroy() => FXManager.Existing?.UnRegisterMessageListener(this);
}
