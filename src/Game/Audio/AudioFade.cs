namespace Brask;

/// <summary>A fade in or out. Reversing it continues from the current level.</summary>
public sealed class AudioFade
{
    private const float SHORTEST = 0.0001f;

    private readonly AudioTimer m_FadeTimer = new(0, elapsed: true);

    public FadeState m_FadeState { get; private set; }

    /// <summary>The current fraction of the full level.</summary>
    public float Value => m_FadeState switch
    {
        FadeState.In => m_FadeTimer.GetElapsedRatio(),
        FadeState.Out => m_FadeTimer.GetRemainingRatio(),
        _ => 1,
    };

    /// <summary>Whether it has faded out completely.</summary>
    public bool IsOut => m_FadeState == FadeState.Out && m_FadeTimer.GetIsElapsed();

    public void Update(float delta) => m_FadeTimer.Update(delta);

    public void SetFade(FadeState state, float seconds = 0)
    {
        if (state == FadeState.None)
        {
            m_FadeTimer.Elapse();
        }
        else
        {
            seconds = Math.Max(seconds, SHORTEST);
            float rest = m_FadeState == FadeState.None ? 1
                : m_FadeState == state ? m_FadeTimer.GetRemainingRatio()
                : m_FadeTimer.GetElapsedRatio();
            m_FadeTimer.SetLength(seconds);
            m_FadeTimer.SetRemaining(seconds * rest);
        }
        m_FadeState = state;
    }
}
