/// <summary>Holds a prop, hidden until an event shows it or copies it into the world.</summary>
public sealed class FXPropTrack : FXTrack
{
    /// <summary>Shows all of the target's own props again when the effect ends.</summary>
    public bool restorePropsOnCleanup;

    protected override Type UsualEvent => typeof(FXEnablePropPrefabEvent);

    public override void Initialize()
    {
        base.Initialize();
        if (PrefabInstance is not { } instance)
            return;
        parentContainer?.FXPropCreatedCallback?.Invoke(instance);
        instance.Active = false;
    }

    public override void ClearPrefab()
    {
        if (restorePropsOnCleanup)
            parentContainer?.targetEntity?.Get<FXPropController>()?.RestorePropStates();
        base.ClearPrefab();
    }
}
