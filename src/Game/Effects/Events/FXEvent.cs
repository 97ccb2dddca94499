using Engine;
using Newtonsoft.Json;

/// <summary>Something that happens on a track at a given time. Its public fields are its JSON members.</summary>
public class FXEvent
{
    /// <summary>Authoring frames per second.</summary>
    public const float FRAME_RATE = 30;

    public const float OPEN_ENDED = -1;

    [JsonIgnore] public FXTrack? parentTrack;
    [JsonIgnore] public bool hasPlayedEvent;
    [JsonProperty("frame")] public int currentframe;

    /// <summary>Seconds, as is <see cref="Duration"/>.</summary>
    [JsonProperty("trigger")] public float TriggerTime;

    [JsonProperty("duration")] public float Duration = OPEN_ENDED;

    public string eventId => GetType().Name;

    /// <summary>Setting it also sets the trigger time.</summary>
    public int Frame
    {
        get => currentframe;
        set => (currentframe, TriggerTime) = (value, value / FRAME_RATE);
    }

    protected FXBase? Effect => parentTrack?.parentContainer;

    protected SceneObject? Instance => parentTrack?.PrefabInstance;

    public virtual void Initialize()
    {
    }

    public virtual void StartEvent()
    {
    }

    /// <summary>Runs on every later step while the event lasts.</summary>
    public virtual void UpdateEvent(float time)
    {
    }

    public virtual void ScrubEvent(float time)
    {
    }

    public virtual void EndEvent()
    {
    }

    /// <summary>Runs when time moves back before the trigger.</summary>
    public virtual void ResetEvent()
    {
    }

    /// <summary>For the JSON writer: reading "Frame" back would overwrite the trigger time.</summary>
    public bool ShouldSerializeFrame() => false;

    internal FXEvent Clone(FXTrack track)
    {
        var clone = (FXEvent)MemberwiseClone();
        (clone.parentTrack, clone.hasPlayedEvent) = (track, false);
        clone.Initialize();
        return clone;
    }
}
