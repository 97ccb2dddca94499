namespace Brask.Sarvik.UI;

/// <summary>Decides which button of a group may be selected.</summary>
public interface IButtonBaseToggleGroupDelegate
{
    bool ValidateSelection(int index, ButtonBaseController button);

    /// <summary>Hears of every click, also on the selected button and on one that it refused.</summary>
    void OnButtonSelected(int index, ButtonBaseController button);
}
