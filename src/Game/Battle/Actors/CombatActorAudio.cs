/*
 * Turns a unit id and a sound kind into an asset path, loads the audio event found there and keeps
 * it in a dictionary that Play reads. Units register their basic set through SetupAudio, while
 * skills and front-end intros are added by calls of their own, and all of these end in
 * RegisterAudioAsset. Registration has to come before Play, because Play loads nothing and stays
 * silent for a kind without an entry.
 */
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>The sound set of one character, loaded by name when the actor is set up so that nothing loads in the fight.</summary>
public sealed class CombatActorAudio : Component
{
    public const string CHAR_DIR = "AudioCharacter_Bundle/";

    private static readonly AudioId[] interactableSounds = [AudioId.INTRO, AudioId.GETHIT, AudioId.DEATH];

    private static readonly AudioId[] unitSounds =
    [
        AudioId.EFFORT, AudioId.FOOTSTEP, AudioId.DEATH, AudioId.GETHIT, AudioId.MELEE_HIT_1, AudioId.MELEE_HIT_2, AudioId.MELEE_HIT_3,
        AudioId.MELEE_1, AudioId.MELEE_2, AudioId.MELEE_3, AudioId.INTRO,
    ];

    private readonly Dictionary<AudioId, AudioEvent> _audioAssets = [];

    public enum AudioId
    {
        EFFORT,
        FOOTSTEP,
        DEATH,
        GETHIT,
        SKILL_HIT_1,
        SKILL_HIT_2,
        SKILL_HIT_3,
        MELEE_HIT_1,
        MELEE_HIT_2,
        MELEE_HIT_3,
        MELEE_1,
        MELEE_2,
        MELEE_3,
        SKILL_1,
        SKILL_2,
        SKILL_3,
        INTRO,
        INTRO_FRONTEND,
    }

    /// <summary>The leader's sounds play in the important character category.</summary>
    public bool isLeader { get; private set; }

    public void SetAudioLeader(bool enableLeader) => isLeader = enableLeader;

    public void SetupAudio(string actorId)
    {
        // An id containing "interactable" gets three sounds, and all others get the full unit
        // list. Skill sounds are in neither list, since their names depend on a skill id.
        foreach (var id in actorId.Contains("interactable") ? interactableSounds : unitSounds)
            RegisterAudioAsset(WithoutCastle(actorId), id);
    }

    /// <summary>All levels and awakened forms of a skill share a sound: "_awk" and the last part of the id are dropped.</summary>
    public void RegisterSkillAudioAsset(string unitId, AudioId id, string skillId)
    {
        // For example, "pf_skl_fire_awk_2" becomes "pf_skl_fire_2" here and "pf_skl_fire" after
        // the cut at the last underscore. GetSuffix then drops "pf_skl_", so the event name ends
        // in "_fire".
        string name = skillId.Replace("_awk", "");
        int lastPart = name.LastIndexOf('_');
        RegisterAudioAsset(WithoutCastle(unitId), id, lastPart < 0 ? name : name[..lastPart]);
    }

    public void RegisterFrontEndIntro(string actorId)
    {
        RegisterAudioAsset(actorId, AudioId.INTRO);
        RegisterAudioAsset(actorId, AudioId.INTRO_FRONTEND);
    }

    /// <summary>A unit need not have every sound; one that it lacks stays silent.</summary>
    public void RegisterAudioAsset(string unitId, AudioId id, string skillId = "")
    {
        // The first asset registered for an id stays, so a second call with another skill changes
        // nothing. Skill hit ids have no suffix and stop here.
        if (_audioAssets.ContainsKey(id) || GetSuffix(id, skillId) is not { } suffix)
            return;
        string eventName = $"AudioEvent_{unitId}_{suffix}";
        string path = CHAR_DIR + eventName + AssetId.TemplateExtension;
        if (path.Contains("audioevent_tower", StringComparison.OrdinalIgnoreCase)
            || AssetManager.Instance?.LoadOptionalTemplate(path, AssetManager.AssetStorage.TEMPORARY)?.Get<AudioEvent>() is not { } audioEvent)
            return;
        WarmEmitterPool(audioEvent);
        _audioAssets[id] = audioEvent;
    }

    public void Play(AudioId id)
    {
        if (!_audioAssets.TryGetValue(id, out var audioEvent))
            return;
        var category = isLeader ? AudioManager.AudioType.CHARACTER_IMPORTANT : AudioManager.AudioType.MAX;
        AudioManager.Instance?.PlayUI(audioEvent, usePoolingIfAvailable: true, audioTypeOverride: category);
    }

    [Handler]
    public void playfootstep() => Play(AudioId.FOOTSTEP);

    protected override void OnDestroy() => _audioAssets.Clear();

    private static string WithoutCastle(string unitId) => unitId.Replace("castle_", "");

    /// <summary>
    /// The default arm uses the enum member's name, so MELEE_HIT_1 gives "melee_hit_1" and renaming
    /// a member changes which asset is loaded.
    /// </summary>
    private static string? GetSuffix(AudioId id, string skillId) => id switch
    {
        AudioId.FOOTSTEP => "movement",
        AudioId.INTRO_FRONTEND => "intro_fe",
        AudioId.SKILL_1 or AudioId.SKILL_2 or AudioId.SKILL_3 => skillId.Replace("pf_skl_", "").Replace("(Clone)", ""),
        AudioId.SKILL_HIT_1 or AudioId.SKILL_HIT_2 or AudioId.SKILL_HIT_3 => null,
        _ => id.ToString().ToLowerInvariant(),
    };

    private static void WarmEmitterPool(AudioEvent audioEvent)
    {
        if (audioEvent.m_PoolLimit <= 0 || FXPoolManager.Instance is not { } pool)
            return;
        // ToList takes all the emitters before any is released. If each went back before the next
        // was taken, the pool could hand out the same one again and would not grow to the limit.
        var emitters = Enumerable.Range(0, audioEvent.m_PoolLimit).Select(_ => pool.Get<AudioEmitter>(audioEvent.Name)).ToList();
        foreach (var emitter in emitters)
            pool.Release(emitter.Object, audioEvent.Name);
    }
}
