/*
 * Crossfades between two emitters on the same object. m_CurrentAudioEmitterID selects the one in
 * use, while the other is idle or still fading out the track before. SetAudioEvent puts a new
 * event on the other emitter, and PlayNewAudioClip fades out the current one, swaps the index and
 * begins the new one. OnCreate fills the emitter array, which the other methods rely on. Messages
 * are received while the component is enabled.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Plays long tracks one after another with crossfades. It is controlled by messages to its object.</summary>
public sealed class AudioJukebox : Component
{
    private const float STOP_SECONDS = 1;

    /// <summary>What "Restart" plays.</summary>
    public AudioEvent? m_AudioEvent;

    public float m_FadeInTime = 1;
    public float m_FadeOutTime = 1;

    /// <summary>The player's switch for music silences it.</summary>
    public bool m_IsForMusic = true;

    private readonly AudioEmitter[] m_AudioEmitters = new AudioEmitter[2];
    private AudioEvent? m_CurrentAudioEvent;
    private int m_CurrentAudioEmitterID;

    public AudioEvent? CurrentAudioEvent => m_CurrentAudioEvent.Live();

    /// <summary>The current track is fading out, and nothing follows it.</summary>
    public bool IsStopping { get; private set; }

    private AudioEmitter Current => m_AudioEmitters[m_CurrentAudioEmitterID];

    public void SetAudioEvent(AudioEvent? audioEvent)
    {
        if (audioEvent.Live() == null)
        {
            LogManager.LogError("No event!?!", LogChannel.AUDIO);
            return;
        }
        IsStopping = false;
        // The same track begins again on the emitter that already holds it, so there is no swap
        // and no crossfade.
        if (audioEvent == m_CurrentAudioEvent)
        {
            Begin(Current);
            return;
        }
        m_CurrentAudioEvent = audioEvent;
        AssignTo(m_AudioEmitters[1 - m_CurrentAudioEmitterID], audioEvent!);
        PlayNewAudioClip();
    }

    /// <summary>
    /// Begins whatever event the other emitter holds, which is why SetAudioEvent assigns it first.
    /// If emitter 0 is current, it fades out, 1 - 0 = 1 becomes current, and emitter 1 begins.
    /// </summary>
    public void PlayNewAudioClip()
    {
        FadeOutCurrentAudioEmitter(m_FadeOutTime);
        m_CurrentAudioEmitterID = 1 - m_CurrentAudioEmitterID;
        Begin(Current);
    }

    /// <summary>
    /// IsStopping stays true until SetAudioEvent is given a live event.
    /// </summary>
    public void StopCurrentJukeboxAudio()
    {
        IsStopping = true;
        FadeOutCurrentAudioEmitter(STOP_SECONDS);
    }

    public void FadeOutCurrentAudioEmitter(float seconds)
    {
        // A fade on a silent emitter would still run to its end, and EndAfterFade would then
        // destroy an event that the emitter owns.
        if (Current.GetIsPlaying())
            Current.FadeOut(seconds);
    }

    public void Mute(bool on)
    {
        foreach (var emitter in m_AudioEmitters)
            emitter.Mute(on);
    }

    protected override void OnCreate()
    {
        GlobalSettings.SetUpGlobalGameSettingsObject();
        // Nothing plays yet. With the current event already equal to m_AudioEvent, a first
        // "Restart" takes the same-track path and begins on emitter 0.
        m_CurrentAudioEvent = m_AudioEvent;
        for (int i = 0; i < m_AudioEmitters.Length; i++)
        {
            m_AudioEmitters[i] = Object.Add<AudioEmitter>();
            m_AudioEmitters[i].m_AudioEvent = m_AudioEvent;
        }
    }

    protected override void OnEnable()
    {
        Messenger.AddListener<AudioEvent>(Object, "SetAudioJukeboxAudioEvent", OnSetAudioEvent);
        Messenger.AddListener(Object, "StopCurrentJukeboxAudio", StopCurrentJukeboxAudio);
        Messenger.AddListener<bool, bool>(Object, "MuteAudioJukebox", OnMute);
        Messenger.AddListener(Object, "Restart", OnRestart);
    }

    protected override void OnDisable()
    {
        Messenger.RemoveListener<AudioEvent>(Object, "SetAudioJukeboxAudioEvent", OnSetAudioEvent);
        Messenger.RemoveListener(Object, "StopCurrentJukeboxAudio", StopCurrentJukeboxAudio);
        Messenger.RemoveListener<bool, bool>(Object, "MuteAudioJukebox", OnMute);
        Messenger.RemoveListener(Object, "Restart", OnRestart);
    }

    protected override void OnStart()
    {
        bool isMuted = false;
        // The answer comes back through the ref argument. If Broadcast returns false, the emitters
        // keep their mute state; later changes arrive as "MuteAudioJukebox".
        if (m_IsForMusic && Messenger.Broadcast(GlobalSettings.GetGlobalSettingsObject(), "GetIsMusicMuted", ref isMuted))
            Mute(isMuted);
    }

    private static void AssignTo(AudioEmitter emitter, AudioEvent audioEvent)
    {
        // The track before the last may still be fading out. Interrupting that fade would leak its event.
        if (emitter.m_AudioEvent.Live() is { isOwnedByEmitter: true } unfinished)
            unfinished.Object.Destroy();
        emitter.m_AudioEvent = audioEvent;
    }

    private void Begin(AudioEmitter emitter)
    {
        // A new clip always fades in from silence.
        emitter.ClearFade();
        // The fade is set before playing because the source's first volume is computed from it. It
        // multiplies with the event's own fade-in: halfway through both, the level is 0.5 * 0.5 =
        // 0.25.
        emitter.FadeIn(m_FadeInTime);
        emitter.SelectAndPlayAudioClip();
    }

    private void OnSetAudioEvent(ref AudioEvent audioEvent) => SetAudioEvent(audioEvent);

    private void OnRestart() => SetAudioEvent(m_AudioEvent);

    private void OnMute(ref bool DoMute, ref bool OnlyIfIsForMusic)
    {
        // With OnlyIfIsForMusic set, a jukebox that isn't for music ignores the message, whether
        // it mutes or unmutes.
        if (m_IsForMusic || !OnlyIfIsForMusic)
            Mute(DoMute);
    }
}
