/*
 * Holds a length and the time remaining, both kept from going below zero; the owner must call
 * Update with the seconds passed, and Reset to start over.
 */
namespace Brask;

/// <summary>Counts down some seconds.</summary>
public sealed class AudioTimer(float length, bool elapsed)
{
    private float m_Length = Math.Max(length, 0);
    private float m_Remaining = elapsed ? 0 : Math.Max(length, 0);

    public void Update(float delta) => m_Remaining = Math.Max(m_Remaining - delta, 0);

    public void Reset() => m_Remaining = m_Length;

    public void Elapse() => m_Remaining = 0;

    /// <summary>
    /// Leaves the current countdown alone; the new length is what the next Reset starts from.
    /// </summary>
    public void SetLength(float seconds) => m_Length = Math.Max(seconds, 0);

    public void SetRemaining(float seconds) => m_Remaining = Math.Max(seconds, 0);

    public float GetLength() => m_Length;

    public float GetRemaining() => m_Remaining;

    public float GetElapsed() => m_Length - m_Remaining;

    /// <summary>From 0 to 1; infinite for a timer without a length.</summary>
    public float GetElapsedRatio() => m_Length > 0 ? GetElapsed() / m_Length : float.PositiveInfinity;

    /// <summary>
    /// With a length of 4 and 1 second remaining this is 0.25, and the elapsed ratio 0.75.
    /// </summary>
    public float GetRemainingRatio() => m_Length > 0 ? m_Remaining / m_Length : float.PositiveInfinity;

    public bool GetIsElapsed() => m_Remaining <= 0;

    public bool GetIsRunning() => m_Remaining > 0;
}
