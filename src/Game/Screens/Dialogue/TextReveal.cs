using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a text letter by letter.</summary>
internal static class TextReveal
{
    /// <summary>Seconds for each character.</summary>
    public const float DefaultSpeed = 0.01f;

    /// <param name="secondsPerCharacter">At most one character appears each frame.</param>
    public static IEnumerator<Wait> Run(Label label, float secondsPerCharacter)
    {
        float elapsed = 0;
        for (int visible = 1; visible <= label.CharacterCount; visible++)
        {
            label.VisibleCharacters = visible;
            do
            {
                yield return Wait.Frame;
                elapsed += Clock.RealDelta;
            }
            // A rounding error must not cost another frame.
            while (elapsed < visible * secondsPerCharacter - 0.001f);
        }
        label.VisibleCharacters = -1;
    }
}
