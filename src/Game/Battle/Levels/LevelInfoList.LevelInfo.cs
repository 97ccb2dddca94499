/*
 * Gives the shape of one level's entry in the JSON table that LevelInfoList loads. JsonProperty
 * holds the key in the table, so a field can be renamed but its key can't without changing the
 * data. A key that an entry omits keeps the initial value set here.
 */
using Newtonsoft.Json;

namespace Brask;

public sealed partial class LevelInfoList
{
    /// <summary>How one level scene is presented. Volumes are in dB.</summary>
    public sealed class LevelInfo
    {
        /// <summary>The audio manager plays nothing for this id.</summary>
        private const string NO_TRACK = "TODO";

        [JsonProperty("music")] public string defaultMusic = NO_TRACK;
        [JsonProperty("musicvol")] public float musicVolume;
        [JsonProperty("ambience")] public string defaultAmbience = NO_TRACK;
        [JsonProperty("ambientvol")] public float ambienceVolume;
        [JsonProperty("ambienceFX")] public string defaultAmbienceFX = NO_TRACK;
        [JsonProperty("ambiencefxfrequency")] public float ambiencefxfrequency = 5;
        /// <summary>
        /// Searched in order by GetModeSpecTarget: the first entry with the wanted fight type and a
        /// non-empty target wins. Null entries are skipped, and an empty list gives the caller's
        /// default.
        /// </summary>
        [JsonProperty("layout")] public ModeSpec?[] layouts = [];
        [JsonProperty("intro_sequences")] public ModeSpec?[] introSequences = [];
        [JsonProperty("idle_sequences")] public ModeSpec?[] idleSequences = [];
        [JsonProperty("replay_sequences")] public ModeSpec?[] replaySequences = [];
        [JsonProperty("wave_transition_out_sequences")] public ModeSpec?[] WaveTransitionOutSequences = [];
        [JsonProperty("wave_transition_in_sequences")] public ModeSpec?[] WaveTransitionInSequences = [];
        [JsonProperty("has_additive_scene")] public bool HasAdditiveScene;
        [JsonProperty("player_run_intro")] public bool PlayerHasRunIntro = true;
        [JsonProperty("opponent_run_intro")] public bool OpponentHasRunIntro = true;
        [JsonProperty("player_run_outro")] public bool PlayerHasRunOutro = true;
        [JsonProperty("opponent_run_outro")] public bool OpponentHasRunOutro = true;
        [JsonProperty("assetpath")] public string assetPath = "";
    }

    /// <summary>What a level uses in one kind of battle.</summary>
    public sealed class ModeSpec
    {
        /// <summary>
        /// Null or empty doesn't end the search; a later entry for the same fight type can still
        /// match.
        /// </summary>
        [JsonProperty("target")] public string? Target;
        [JsonProperty("fighttype")] public int GameType;
    }
}
