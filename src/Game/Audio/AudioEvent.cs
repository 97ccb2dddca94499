using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>The definition of a sound: its clips and playback settings. Any number of emitters may play it.</summary>
public sealed partial class AudioEvent : Component
{
    /// <summary>One of them is played.</summary>
    public SoundClip?[] m_AudioClips = [];

    public SelectMode m_SelectMode = SelectMode.RandomNoRepeat;

    public AudioCategory? m_AudioCategory;

    /// <summary>From 0, always played, to 99, never.</summary>
    public int m_ChanceToNotPlay;

    /// <summary>Seconds between the request and the sound.</summary>
    public float m_Delay;

    /// <summary>How often it may sound at once from pooled emitters; −1: four times.</summary>
    public int m_PoolLimit = -1;

    public float m_VolumeDB;
    public float m_VolumeDBRandomDelta;

    /// <summary>Seconds, as is <see cref="m_FadeOutTime"/>.</summary>
    public float m_FadeInTime;

    public float m_FadeOutTime;

    /// <summary>Semitones, as is its random part.</summary>
    public float m_PitchST;

    public float m_PitchSTRandomDelta;

    public bool m_Loop;

    /// <summary>From 0, the most important, to 255.</summary>
    public int m_Priority = 128;

    public float m_DopplerLevel;
    public float m_MinDistance = 1;
    public float m_MaxDistance = 10;
    public SoundRolloff m_RolloffMode;

    private string? _name;

    /// <summary>The event was made for one track, and its emitter destroys it when the track has faded out.</summary>
    public bool isOwnedByEmitter { get; set; }

    /// <summary>Its clip was streamed for it alone, under its name.</summary>
    public bool destroyClipsOnDelete { get; set; }

    public int m_LastPlayedAudioClipIndex { get; private set; } = -1;

    public string Name => _name ?? Object.Name;

    /// <summary>Renames its object, so that lookups by name no longer find it. The event keeps its own name.</summary>
    public void HideName() => (_name, Object.Name) = (Name, "");

    public bool GetHasAudioClips() => m_AudioClips.Length > 0;

    public SelectMode GetSelectMode() => m_AudioClips.Length < 2 ? SelectMode.Sequential : m_SelectMode;

    public float GetVolume() => Utilities.VolumeDecibelsToScalar(m_VolumeDB);

    /// <param name="overrideCategory">Counts in place of its own.</param>
    public float GetAudioCategoryVolumeScalar(AudioCategory? overrideCategory = null) =>
        (overrideCategory ?? m_AudioCategory)?.GetVolumeScalar() ?? 1;

    protected override void OnDestroy()
    {
        if (!destroyClipsOnDelete)
            return;
        if (AssetManager.Instance is { } assets && assets.GetLoadedAsset(Name) != null)
            assets.UnloadAsset(Name);
        if (GetHasAudioClips())
            m_AudioClips[0] = null;
    }
}
