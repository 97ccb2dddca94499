using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An option that the player ticks.</summary>
public sealed class CheckboxSelectionWidget : UIComponentBase
{
    [Stored] private CheckboxWidgetController? _CheckMarkWidget = null;

    private string _selectedOption = "";

    public bool IsSelected => _CheckMarkWidget.Live()?.Checked == true;

    /// <summary>The option that was pressed last, whether it is ticked now or not.</summary>
    public string GetSelected() => _selectedOption;

    public void SetCheckMark(bool isChecked) => _CheckMarkWidget.Live()?.SetCheck(isChecked);

    /// <summary>The button calls it with its option.</summary>
    [Handler]
    public void CheckMarkClicked(string option)
    {
        SetCheckMark(!IsSelected);
        _selectedOption = option;
    }
}
