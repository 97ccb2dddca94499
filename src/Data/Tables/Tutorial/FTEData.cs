/*
 * Carries one tutorial step as read from JSON. FTEWrapper.GetFTESequence collects the steps that
 * share an id and sorts them by Sequence. Keys missing from a document leave the initial values
 * given here, so strings and lists are then not null. The blocker kind arrives as text and is
 * parsed on each read of BlockerStatus.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A step of the tutorial. The steps of a sequence share its id.</summary>
public sealed record FTEData
{
    /// <summary>
    /// Not unique among the rows, which is why FTEWrapper looks up several rows per id and removes
    /// repeats when it lists the ids.
    /// </summary>
    [JsonProperty("id")] public string ID { get; init; } = "";
    /// <summary>
    /// Sort key within the sequence; steps with equal numbers keep the order in which the lookup
    /// returned them.
    /// </summary>
    [JsonProperty("seq")] public int Sequence { get; init; }
    [JsonProperty("aseq")] public string ASequence { get; init; } = "";
    [JsonProperty("checkpoint")] public bool Checkpoint { get; init; }
    [JsonProperty("prereq_ids")] public List<string> PrereqIds { get; init; } = [];
    [JsonProperty("next_id")] public string NextId { get; init; } = "";
    [JsonProperty("level_load")] public string LevelLoad { get; init; } = "";
    [JsonProperty("video_id")] public string VideoId { get; init; } = "";
    [JsonProperty("dlc_id")] public string DLCId { get; init; } = "";
    [JsonProperty("event_id")] public string EventId { get; init; } = "";
    [JsonProperty("event_only")] public bool EventOnly { get; init; }
    [JsonProperty("force_wait")] public bool ForceWait { get; init; }
    /// <summary>
    /// Kept as text, so that a name missing from FteBlockerType does not stop the row from loading.
    /// </summary>
    [JsonProperty("blocker_status")] public string BlockerStatusInternal { get; init; } = "";
    [JsonProperty("buffer_event")] public bool BufferEvent { get; init; }
    [JsonProperty("c_paths")] public List<FteComponentPath> ComponentPaths { get; init; } = [];
    [JsonProperty("c_configs")] public List<FteComponentConfig> ComponentConfigs { get; init; } = [];
    [JsonProperty("dialog")] public string DialogId { get; init; } = "";
    /// <summary>
    /// Null when the step has no such dialog, so check it before use.
    /// </summary>
    [JsonProperty("dialog_tooltip")] public FteDialogConfig? DialogTooltipConfig { get; init; }
    [JsonProperty("broadcast_events")] public List<string> BroadcastEvents { get; init; } = [];
    [JsonProperty("callout_text")] public string CalloutText { get; init; } = "";
    [JsonProperty("popup_prefab")] public string PopupTemplate { get; init; } = "";
    [JsonProperty("skippable_ids")] public List<string> SkipIds { get; init; } = [];
    [JsonProperty("ach_req")] public List<string> AchievementsRequired { get; init; } = [];
    [JsonProperty("party_swap")] public string PartySwap { get; init; } = "";
    [JsonProperty("step_delay")] public float StepDelay { get; init; }

    /// <summary>
    /// Parsing is case-sensitive: "SingleStep" gives SingleStep, while "singlestep" or an unknown
    /// name falls back to None, the zero value.
    /// </summary>
    public FteBlockerType BlockerStatus => Enum.TryParse(BlockerStatusInternal, out FteBlockerType status) ? status : default;
}
