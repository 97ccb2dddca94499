/*
 * Steps through the node list on a single emitter. OnStart calls Restart, which goes back before
 * the list and calls Advance; that finds the next node with a live event, sets the timer and plays
 * it. OnFrame advances again when the timer elapses or, if no timer is running, when the node's
 * event has stopped sounding. Past the last node the index equals the list's length, and Advance
 * does nothing until Restart.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Plays a list of events once, each for its time or to its end.</summary>
public sealed class AudioJukeboxSequenced : Component
{
    public AudioJukeboxSequenceNode[] m_AudioJukeboxSequenceNodes = [];

    /// <summary>The player's switch for music silences it.</summary>
    public bool m_IsForMusic = true;

    private readonly AudioTimer m_Timer = new(0, elapsed: true);
    private AudioEmitter m_AudioEmitter = null!;

    // The index may be before, within or past the list.
    private int m_CurrentAudioJukeboxSequenceNodeIndex = -1;

    /// <summary>Begins again, unless it is at its beginning.</summary>
    public void Restart()
    {
        // The beginning is the first node with a live event: if node 0 has none and node 1 is
        // playing, this returns without restarting.
        if (GetNextNodeIndex(-1) == m_CurrentAudioJukeboxSequenceNodeIndex)
            return;
        m_CurrentAudioJukeboxSequenceNodeIndex = -1;
        Advance();
    }

    public void Advance()
    {
        if (m_CurrentAudioJukeboxSequenceNodeIndex >= m_AudioJukeboxSequenceNodes.Length)
            return;
        m_CurrentAudioJukeboxSequenceNodeIndex = GetNextNodeIndex(m_CurrentAudioJukeboxSequenceNodeIndex);
        if (m_CurrentAudioJukeboxSequenceNodeIndex >= m_AudioJukeboxSequenceNodes.Length)
            return;
        var node = m_AudioJukeboxSequenceNodes[m_CurrentAudioJukeboxSequenceNodeIndex];
        m_Timer.SetLength(node.m_Duration);
        m_Timer.Reset();
        // Stack mode doesn't interrupt earlier sounds, so they are stopped here. One with a
        // fade-out time fades under the new sound instead of being cut off.
        m_AudioEmitter.Stop();
        m_AudioEmitter.Play(node.m_AudioEvent!);
    }

    public void Mute(bool on) => m_AudioEmitter.Mute(on);

    /// <returns>The next that has an event; the length of the list if none has.</returns>
    public int GetNextNodeIndex(int index)
    {
        // The index is raised before the test, so the given node itself is skipped and -1 starts
        // the search at 0. If only nodes 0 and 2 of three have events, 0 leads to 2, and 2 leads
        // to 3, the length.
        do
            index++;
        while (index < m_AudioJukeboxSequenceNodes.Length && m_AudioJukeboxSequenceNodes[index].m_AudioEvent.Live() == null);
        return index;
    }

    protected override void OnCreate()
    {
        GlobalSettings.SetUpGlobalGameSettingsObject();
        m_AudioEmitter = Object.Add<AudioEmitter>();
        // Each sound gets its own clone, so the last one can fade out while the next begins.
        m_AudioEmitter.m_PlayMode = PlayMode.Stack;
    }

    protected override void OnEnable()
    {
        Messenger.AddListener(Object, "AudioJukeboxAdvance", Advance);
        Messenger.AddListener(Object, "Restart", Restart);
        Messenger.AddListener<bool, bool>(Object, "MuteAudioJukebox", OnMute);
    }

    protected override void OnDisable()
    {
        Messenger.RemoveListener(Object, "AudioJukeboxAdvance", Advance);
        Messenger.RemoveListener(Object, "Restart", Restart);
        Messenger.RemoveListener<bool, bool>(Object, "MuteAudioJukebox", OnMute);
    }

    protected override void OnStart()
    {
        bool isMuted = false;
        if (m_IsForMusic && Messenger.Broadcast(GlobalSettings.GetGlobalSettingsObject(), "GetIsMusicMuted", ref isMuted))
            Mute(isMuted);
        // Comes after the mute query, so that the first sound already starts with the right mute
        // state.
        Restart();
    }

    protected override void OnFrame()
    {
        if (m_Timer.GetIsRunning())
        {
            m_Timer.Update(Clock.RealDelta);
            if (m_Timer.GetIsElapsed())
                Advance();
        }
        else if (m_CurrentAudioJukeboxSequenceNodeIndex is >= 0 and var index && index < m_AudioJukeboxSequenceNodes.Length
            && !m_AudioEmitter.GetIsPlaying(m_AudioJukeboxSequenceNodes[index].m_AudioEvent))
        {
            // The check counts just this node's event, so an earlier one that is still fading out
            // doesn't hold up the sequence. An event that failed to start is passed over here as
            // well.
            Advance();
        }
    }

    private void OnMute(ref bool DoMute, ref bool OnlyIfIsForMusic)
    {
        if (m_IsForMusic || !OnlyIfIsForMusic)
            Mute(DoMute);
    }
}
