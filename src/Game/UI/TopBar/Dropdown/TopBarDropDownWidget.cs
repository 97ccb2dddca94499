using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A drop-down list whose options stand for values, such as the campaign's difficulties.</summary>
public sealed class TopBarDropDownWidget : Component
{
    private List<string> values = [];
    private Action<int>? onValueChanged;

    private DropdownController Dropdown => field ??= Get<DropdownController>() ?? throw new InvalidOperationException($"{this} has no DropdownController");

    /// <summary>Replaces the options and selects the first, without calling back.</summary>
    public void SetOptions(List<string> labels, List<string> values, Action<int>? onValueChanged)
    {
        if (labels.Count != values.Count)
            LogManager.LogError("Options and values count doesn't match");
        this.values = values;
        this.onValueChanged = null;
        Dropdown.Options = labels;
        Dropdown.SelectedIndex = 0;
        this.onValueChanged = onValueChanged;
    }

    /// <param name="getLockReason">Says what opens the locked option of this index, when the player presses it.</param>
    public void SetUnlocked(List<string>? labels, Func<int, string>? getLockReason = null) =>
        (Dropdown.unlocked, Dropdown.GetLockReason) = (labels, getLockReason);

    public void SetValue(string value) => Dropdown.SelectedIndex = values.IndexOf(value);

    public int GetIntSelectedOption() => Dropdown.SelectedIndex;

    public string GetStringSelectedValue() => values.ElementAtOrDefault(Dropdown.SelectedIndex) ?? "";

    protected override void OnCreate() => Dropdown.Changed.Add(ReportChange);

    private void ReportChange(int index)
    {
        if (onValueChanged == null)
            return;
        UISounds.Play(UISounds.CLICK);
        onValueChanged(index);
    }
}
