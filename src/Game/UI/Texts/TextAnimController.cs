using System.Globalization;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Animates the numbers in a label, one count at a time.</summary>
public sealed class TextAnimController : Component
{
    private const string TICK = "ui_progress";
    private const char SEPARATOR = '/';

    private Label? tmpText;

    /// <summary>Counts from a number to a number, or from a pair such as 3/10 to another pair.</summary>
    /// <param name="delay">Begins a second later.</param>
    public void Animate(Label label, string targetText, float time, bool delay)
    {
        tmpText = label;
        if (!Object.ActiveInTree)
        {
            label.Text = targetText;
            return;
        }
        StopAllSteps();
        Run(FinishIfHidden(label, targetText, CountText(label, targetText, time, delay)));
    }

    /// <param name="onComplete">Not called if another count replaces this one.</param>
    /// <param name="format">With {0} for the number; empty: the number alone, which ticks.</param>
    public void AnimateNumbers(
        Label label, int startAmount, int targetAmount, Action? onComplete, float duration, float delayStart, string format)
    {
        tmpText = label;
        StopAllSteps();
        string targetText = Write(targetAmount, format);
        if (startAmount == targetAmount || !Object.ActiveInTree)
        {
            label.Text = targetText;
            onComplete?.Invoke();
            return;
        }
        var counting = CountNumber(label, startAmount, targetAmount, duration, delayStart, format);
        Run(FinishIfHidden(label, targetText, counting)).Then(ending =>
        {
            if (ending != Ending.Stopped)
                onComplete?.Invoke();
        });
    }

    /// <param name="targetText">Empty: the label stays as it is.</param>
    public void StopAnimation(string targetText)
    {
        StopAllSteps();
        if (targetText.Length > 0 && tmpText.Live() is { } label)
            label.Text = targetText;
    }

    /// <summary>Jumps to the final text if the label is hidden during the count.</summary>
    private IEnumerator<Wait> FinishIfHidden(Label label, string targetText, IEnumerator<Wait> counting)
    {
        try
        {
            yield return Wait.For(counting);
        }
        finally
        {
            if (!Object.ActiveInTree && label.Live() != null)
                label.Text = targetText;
        }
    }

    private static IEnumerator<Wait> CountText(Label label, string targetText, float time, bool delay)
    {
        if (Read(label.Text) is { } from && Read(targetText) is { } to && from.Length == to.Length)
        {
            if (delay)
                yield return Wait.Seconds(1);
            for (float elapsed = 0; elapsed < time;)
            {
                elapsed = Math.Min(time, elapsed + Clock.Delta);
                Show(label, string.Join(SEPARATOR, from.Zip(to, (start, end) => Between(start, end, elapsed / time))));
                yield return Wait.Frame;
            }
        }
        else if (!IsNumberOrPair(label.Text, targetText))
            LogManager.LogError($"Unhandled text formats for TextAnimController: {label}, {targetText}");
        label.Text = targetText;
    }

    private static IEnumerator<Wait> CountNumber(
        Label label, int startAmount, int targetAmount, float duration, float delayStart, string format)
    {
        if (delayStart > 0)
            yield return Wait.Seconds(delayStart);
        int? shown = null;
        for (float elapsed = 0; elapsed <= duration;)
        {
            elapsed += Clock.Delta;
            int value = Between(startAmount, targetAmount, duration > 0 ? elapsed / duration : 1);
            if (value != shown && format.Length == 0)
                Show(label, Write(value, format));
            else if (value != shown)
                label.Text = Write(value, format);
            shown = value;
            yield return Wait.Frame;
        }
    }

    private static void Show(Label label, string text)
    {
        if (label.Text == text)
            return;
        UISounds.Play(TICK);
        label.Text = text;
    }

    private static string Write(int value, string format) =>
        string.Format(CultureInfo.CurrentCulture, format.Length == 0 ? "{0:N0}" : format, value);

    private static int Between(int start, int end, float part) => (int)double.Lerp(start, end, Math.Clamp(part, 0, 1));

    /// <returns>An integer, or the two of a pair; null for any other text.</returns>
    private static int[]? Read(string text)
    {
        string[] parts = text.Split(SEPARATOR);
        var numbers = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (parts.Length > 2 || !int.TryParse(parts[i], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return numbers;
    }

    /// <summary>Whether the texts look countable. If not, the caller has a bug.</summary>
    private static bool IsNumberOrPair(string text, string targetText) =>
        Read(text)?.Length == 1 || (text.Split(SEPARATOR).Length == 2 && targetText.Split(SEPARATOR).Length == 2);
}
