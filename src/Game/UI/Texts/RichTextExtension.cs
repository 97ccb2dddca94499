using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Count-up animations for labels.</summary>
public static class RichTextExtension
{
    /// <param name="targetText">An integer or a pair such as 3/10, like the label's text now.</param>
    /// <param name="delay">Begins a second later.</param>
    public static void Animate(this Label label, string targetText, float time, bool delay = false) =>
        label.GetOrAdd<TextAnimController>().Animate(label, targetText, time, delay);

    /// <param name="onComplete">Not called if another count replaces this one.</param>
    /// <param name="format">With {0} for the number; empty: the number alone, which ticks.</param>
    public static void Animate(
        this Label label, int startAmount, int targetAmount, Action? onComplete, float duration, float delayStart = 0, string format = "") =>
        label.GetOrAdd<TextAnimController>().AnimateNumbers(label, startAmount, targetAmount, onComplete, duration, delayStart, format);

    /// <summary>The label keeps what it shows.</summary>
    public static void StopAnimation(this Label label) => label.Get<TextAnimController>()?.StopAllSteps();

    /// <inheritdoc cref="StopAnimation"/>
    public static void SkipAnimation(this Label label) => label.Get<TextAnimController>()?.StopAnimation("");
}
