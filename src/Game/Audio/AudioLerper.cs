/*
 * Moves a value in a straight line. Lerp sets the target and a slope, or jumps there at once if
 * the duration is 0 or less, and Update adds the slope for the elapsed time until the target is
 * reached.
 */
using Brask.Pellam;

namespace Brask;

/// <summary>Interpolates a level towards a target.</summary>
public sealed class AudioLerper
{
    private float m_Value;
    private float m_TargetValue;
    private float m_Slope;

    public void Lerp(float target, float duration)
    {
        if (!GetIsLerping() && Utilities.AreFloatsEqual(m_Value, target))
            return;
        m_TargetValue = target;
        if (duration <= 0)
            m_Value = target;
        else
            m_Slope = (target - m_Value) / duration;
    }

    public void Update(float delta)
    {
        if (!GetIsLerping())
            return;
        m_Value += m_Slope * delta;
        // The slope's sign tells which side lies past the target. Going from 0 to 1 in 2 seconds,
        // the slope is 0.5, and a step that lands on 1.1 is set back to 1.
        if (m_Slope > 0 ? m_Value > m_TargetValue : m_Value < m_TargetValue)
            m_Value = m_TargetValue;
    }

    public float GetValue() => m_Value;

    public float GetTargetValue() => m_TargetValue;

    public bool GetIsLerping() => !Utilities.AreFloatsEqual(m_Value, m_TargetValue);
}
