/*
 * Holds one row of the dialogue table, which Json.NET fills from short keys. Line speed and wait
 * time arrive as text and stay in private properties; callers read them through LineSpeed and
 * WaitSeconds, which share ParseOrDefault. CompareTo gives the order that DialogueWrapper uses to
 * put the lines of a dialogue in sequence.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A line of a story dialogue. The lines of a dialogue share its id.</summary>
public sealed record DialogueData : IComparable<DialogueData>
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("seq")] public int Sequence { get; init; }
    [JsonProperty("bg_pf")] public string BackgroundTemplate { get; init; } = "";
    [JsonProperty("left_pf")] public string LeftTemplate { get; init; } = "";
    [JsonProperty("right_pf")] public string RightTemplate { get; init; } = "";
    [JsonProperty("active_speaker")] public string ActiveSpeaker { get; init; } = "";
    [JsonProperty("speaker_name")] public string SpeakerName { get; init; } = "";
    [JsonProperty("speaker_bubble")] public string SpeakerBubble { get; init; } = "";
    [JsonProperty("hide_skip")] public bool HideSkip { get; init; }
    [JsonProperty("hide_arrow")] public bool HideArrow { get; init; }
    /// <summary>
    /// Json.NET fills this private property only because it carries the attribute. It stays null
    /// when the key is absent.
    /// </summary>
    [JsonProperty("line_speed")] private string? _lineSpeed { get; init; }
    [JsonProperty("caption_pf")] public string CaptionTemplate { get; init; } = "";
    [JsonProperty("caption_args")] public string CaptionArgs { get; init; } = "";
    [JsonProperty("audio_event")] public string AudioEvent { get; init; } = "";
    [JsonProperty("wait_seconds")] private string? _waitSeconds { get; init; }
    [JsonProperty("input_delay")] public int InputDelay { get; init; }

    /// <summary>
    /// Looks at Sequence alone, so lines of different dialogues can compare as 0 although record
    /// equality tells them apart. A null sorts first.
    /// </summary>
    public int CompareTo(DialogueData? other) => other is null ? 1 : Sequence.CompareTo(other.Sequence);

    /// <returns>-1 when the line doesn't say.</returns>
    public float LineSpeed() => ParseOrDefault(_lineSpeed);

    /// <returns>-1 when the line doesn't say.</returns>
    public float WaitSeconds() => ParseOrDefault(_waitSeconds);

    /// <summary>
    /// Null or empty text gives -1 and "1.5" gives 1.5, but text that is no number gives 0, the
    /// fallback of ParseFloat.
    /// </summary>
    private static float ParseOrDefault(string? text) => string.IsNullOrEmpty(text) ? -1 : GamedataNumbers.ParseFloat(text);
}
