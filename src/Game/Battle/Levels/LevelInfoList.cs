using Brask.Pellam;
using Engine;
using Newtonsoft.Json;

namespace Brask;

/// <summary>The presentation data of every level scene. It plays a level's music and ambience when its scene becomes active.</summary>
public sealed partial class LevelInfoList : Component
{
    private const string RESOURCE = "DB/LevelInfo";
    private const string DEFAULT_LAYOUT = "LevelLayouts/Default_Level_Layout";
    private const string DEFAULT_INTRO = "s_battle_intro";

    private static LevelInfoList? instance;

    public static LevelInfoList? Instance => instance.Live();

    /// <summary>By scene name, in the order of the file.</summary>
    public OrderedDictionary<string, LevelInfo?> levelInfoList { get; } = new(StringComparer.OrdinalIgnoreCase);

    public static string GetModeSpecTarget(int gameType, ModeSpec?[]? specs, string defaultTarget) =>
        specs?.FirstOrDefault(spec => spec?.GameType == gameType && !string.IsNullOrEmpty(spec.Target))?.Target ?? defaultTarget;

    /// <summary>Unlike <see cref="GetLevel"/>, it has no stand-in for an unknown level.</summary>
    public LevelInfo? FindLevel(string levelId) => levelInfoList.GetValueOrDefault(levelId);

    /// <returns>For an unknown id the first level of the file; null when there is none.</returns>
    public LevelInfo? GetLevel(string levelId)
    {
        if (FindLevel(levelId) is { } level)
            return level;
        var (firstId, first) = levelInfoList.FirstOrDefault(entry => entry.Value != null);
        if (first != null)
            LogManager.Log($"Could not find level info for {levelId}! Using default level {firstId}");
        return first;
    }

    public string GetLevelAsset(string levelId) => FindLevel(levelId)?.assetPath ?? "";

    public string GetLevelLayout(int gameType, string levelId) => GetModeSpecTarget(gameType, GetLevel(levelId)?.layouts, DEFAULT_LAYOUT);

    public string GetLevelIntroSequence(int gameType, string levelId) =>
        GetModeSpecTarget(gameType, GetLevel(levelId)?.introSequences, DEFAULT_INTRO);

    public bool HasAdditiveScene(string levelId) => GetLevel(levelId)?.HasAdditiveScene == true;

    public bool HasRunIntro(int ownerId, string levelId) => GetLevel(levelId)?.PlayerHasRunIntro == true;

    public bool HasRunOutro(int ownerId, string levelId) => GetLevel(levelId)?.PlayerHasRunOutro == true;

    /// <summary>Plays the level's ambience and music. A scene that is no level changes nothing.</summary>
    public void SetMusic(string levelId)
    {
        if (FindLevel(levelId) is not { } level || AudioManager.Instance is not { } audio)
            return;
        audio.PlayAmbience(level.defaultAmbience, level.ambienceVolume);
        try
        {
            audio.PlayMusic(level.defaultMusic, level.musicVolume);
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Hit exception when trying to play music: '{level.defaultMusic}");
            LogManager.LogWarning($"The music can't be played: {failure.Message}");
        }
    }

    protected override void OnCreate()
    {
        Object.Persist();
        instance = this;
        if (Engine.Assets.Installed.Load<TextFile>(RESOURCE) is { } table)
            JsonConvert.PopulateObject(table.Text, levelInfoList);
        else
            LogManager.LogError("Cannot find levelInfo.txt?");
        Scenes.ActiveChanged.Add(OnActiveSceneChanged);
    }

    protected override void OnDestroy() => Scenes.ActiveChanged.Remove(OnActiveSceneChanged);

    private void OnActiveSceneChanged(Scene scene) => SetMusic(scene.Name);
}
