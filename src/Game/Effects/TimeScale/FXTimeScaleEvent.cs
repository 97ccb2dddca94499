using Brask.Pellam;

/// <summary>Starts a hit-stop: the battle slows down for a moment.</summary>
[FXEvent(typeof(FXTimeTrack))]
public sealed class FXTimeScaleEvent : FXEvent
{
    /// <summary>Takes the timings from the template <see cref="assetName"/> instead of <see cref="properties"/>.</summary>
    public bool usePrefab;

    public string assetName = "";
    public FXTimeScaleEventPropertiesContainer properties = new();

    public override void StartEvent()
    {
        if (FXTimeScaleEventManager.Instance is { } manager && FindTimings(manager) is { } timings)
            manager.OnFXTimeScaleEvent(new(FXEventType.CUSTOM, timings), Effect);
    }

    /// <summary>Sends the timings to the effect's listener instead of the manager.</summary>
    public void OldStartEvent()
    {
        if (FXTimeScaleEventManager.Instance is { } manager && FindTimings(manager) is { } timings)
            Effect?.EmitEvent("OnFXTimeScaleEvent", timings);
    }

    private FXTimeScaleEventPropertiesContainer? FindTimings(FXTimeScaleEventManager manager)
    {
        if (!usePrefab || assetName.Length == 0)
            return properties;
        var shared = manager.GetTimeScaleProperties(assetName)?.Get<FXTimeScaleEventProperty>();
        if (shared == null)
            LogManager.LogError($"FXTimeScaleEvent: Trying to load time scale event property prefab {assetName} but it doesn't exist!");
        return shared?.properties;
    }
}
