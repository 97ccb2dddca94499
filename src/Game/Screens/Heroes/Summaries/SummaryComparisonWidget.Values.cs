/*
 * Fills both sides of a row with value widgets and runs the count between two numbers.
 * SetupNumbers remembers what to count, CountUp starts it when the row comes in, and CompleteCount
 * ends it early. Rows filled through SetupWidget alone have nothing to count, so both calls do
 * nothing for them.
 */
using Engine;

namespace Brask.Sarvik.UI;

// The usual values: two plain texts. A changed one is green, and may count up to its figure.
public partial class SummaryComparisonWidget
{
    private const float COUNT_SECONDS = 0.4f;

    /// <summary>
    /// Null when there is nothing to count: the value didn't change, or its widget couldn't be
    /// loaded.
    /// </summary>
    private (int From, int To, Func<int, string> Write, CharacterMightWidget Label)? count;
    private Tween? counting;

    /// <param name="write">Makes a value's text.</param>
    public void SetupNumbers(int oldValue, int newValue, Func<int, string> write, bool didChange)
    {
        var label = SetupWidget(new() { StatValue = write(oldValue) }, new() { StatValue = write(newValue) }, didChange);
        if (oldValue == newValue)
            ShowPreviousAlone();
        count = didChange && label != null ? (oldValue, newValue, write, label) : null;
    }

    /// <returns>The new value's widget.</returns>
    public CharacterMightWidget? SetupWidget(CharacterMightWidget.Config oldConfig, CharacterMightWidget.Config newConfig, bool didChange)
    {
        Init(new() { DidChange = didChange });
        CreateMightWidget(oldConfig, _PreviousObjectContainer, changeColor: false);
        var current = CreateMightWidget(newConfig, _CurrentObjectContainer, didChange);
        // The row stays hidden until its owner shows it and plays its animation.
        SetContainerActive(false);
        return current;
    }

    public CharacterMightWidget? CreateMightWidget(CharacterMightWidget.Config config, SceneObject container, bool changeColor)
    {
        if (UIPrefabsManager.Load<CharacterMightWidget>(Const.CHARACTER_MIGHT_PREFAB) is not { } value)
            return null;

        value.Object.SetParent(container);
        if (changeColor)
            value.SetValueTextColor(Palette.Get("gain"));
        value.Init(config);
        return value;
    }

    private void CountUp()
    {
        if (count is not var (from, to, write, label))
            return;
        // Null differs from every number, so the first value is written too. After that the text
        // is made anew only when the rounded number changes: 10.2 and 10.4 both give 10 and write
        // it once.
        int? shown = null;
        counting = Tween.Number(Object, from, to, COUNT_SECONDS, number =>
        {
            int value = (int)MathF.Round(number);
            if (value != shown)
                label.SetStatValue(write(value));
            shown = value;
        });
    }

    private void CompleteCount()
    {
        if (counting is not { IsRunning: true } || count is not var (_, to, write, label))
            return;
        // The count is cancelled before the end value is written. A count from 100 to 150 that is
        // stopped at 130 thus shows 150.
        counting.Cancel();
        label.SetStatValue(write(to));
    }
}
