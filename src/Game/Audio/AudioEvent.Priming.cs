/*
 * Prepares a source for one play. PrimeAudioSource checks that there are clips and a category,
 * draws whether to skip, picks a clip through SelectClip and copies the event's settings with a
 * freshly varied volume and pitch. The last clip index belongs to the event, so emitters that play
 * the same event share its sequence.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

// Getting a source ready for one play.
public sealed partial class AudioEvent
{
    private const int MAX_DRAWS = 32;

    /// <summary>Configures the source. Its clip stays null if this playback is skipped by chance.</summary>
    /// <returns>False when the event can't be played.</returns>
    public bool PrimeAudioSource(SoundSource source)
    {
        if (!GetHasAudioClips())
            return Fail(": No AudioClips to play!");
        if (m_AudioCategory == null)
            return Fail(": No AudioCategory assigned!");
        // Callers read a null clip as a skipped playback; a reused source would otherwise still
        // hold its previous clip.
        source.Clip = null;
        // The upper bound is excluded, as it is for the clip indexes below, so the draw is 1 to
        // 99. A chance of 25 skips on 25 of the 99 values, and 99 skips on all.
        if (m_ChanceToNotPlay != 0 && m_ChanceToNotPlay >= Rand.Range(1, 100))
            return true;
        if (SelectClip() is not { } index)
            return Fail($": Invalid SelectMode {m_SelectMode} !");

        m_LastPlayedAudioClipIndex = index;
        source.Clip = m_AudioClips[index];
        source.Volume = SelectVolumeScalar();
        source.Pitch = SelectPitchScalar();
        source.Loop = m_Loop;
        source.Priority = m_Priority;
        source.Doppler = m_DopplerLevel;
        source.Rolloff = m_RolloffMode;
        source.MinDistance = m_MinDistance;
        // Keeps the maximum above a positive minimum: with both at 10, the source gets 10.1.
        source.MaxDistance = Math.Max(m_MaxDistance, m_MinDistance * 1.01f);
        return true;
    }

    public float SelectVolumeScalar() => Utilities.VolumeDecibelsToScalar(Vary(m_VolumeDB, m_VolumeDBRandomDelta));

    public float SelectPitchScalar() => Utilities.PitchSemitonesToScalar(Vary(m_PitchST, m_PitchSTRandomDelta));

    private static float Vary(float value, float delta) => value + Rand.Range(-Math.Abs(delta), Math.Abs(delta));

    private int? SelectClip()
    {
        int count = m_AudioClips.Length;
        switch (GetSelectMode())
        {
            case SelectMode.Sequential:
                // The index starts at -1, so the first play gives clip 0; with three clips, 2 is
                // followed by 3 % 3 = 0.
                return (m_LastPlayedAudioClipIndex + 1) % count;
            case SelectMode.Random:
                return Rand.Range(0, count);
            case SelectMode.RandomNoRepeat:
                int index = Rand.Range(0, count);
                // The cap keeps the loop finite. A repeat is still possible, but takes 32 draws in
                // a row of the last index.
                for (int draws = 1; index == m_LastPlayedAudioClipIndex && draws < MAX_DRAWS; draws++)
                    index = Rand.Range(0, count);
                return index;
            default:
                return null;
        }
    }

    private bool Fail(string reason)
    {
        LogManager.LogError(Name + reason, LogChannel.AUDIO);
        return false;
    }
}
